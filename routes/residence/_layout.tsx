export { ResidenceFormsStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
