export { PeopleFormsStack as default, StackFailed as ErrorBoundary } from "@/shell/stacks";
