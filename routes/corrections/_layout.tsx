export { CorrectionsFormsStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
