export { StackFailed as ErrorBoundary, WorkFormsStack as default } from "@/shell/stacks";
