export { OfficeFormsStack as default } from "@/shell/stacks";
