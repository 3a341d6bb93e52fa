export { TabsLayout as default } from "@/features/home/screens/TabsLayout";
export { StackFailed as ErrorBoundary } from "@/shell/stacks";
