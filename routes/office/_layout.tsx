export { OfficeFormsStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
