export {
  MoreStack as default,
  StackFailed as ErrorBoundary,
  tabSettings as unstable_settings,
} from "@/shell/stacks";
