export { SetupFormsStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
