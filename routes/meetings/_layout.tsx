export { MeetingsFormsStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
