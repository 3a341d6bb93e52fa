export { MoneyStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
