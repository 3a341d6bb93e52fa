export { MeetingsFormsStack as default } from "@/shell/stacks";
