export { StackFailed as ErrorBoundary, UpkeepFormsStack as default } from "@/shell/stacks";
