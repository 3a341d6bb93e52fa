export { WorkFormsStack as default } from "@/shell/stacks";
