export {
  StackFailed as ErrorBoundary,
  TabStack as default,
  tabSettings as unstable_settings,
} from "@/shell/stacks";
