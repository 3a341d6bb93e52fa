export { SetupFormsStack as default } from "@/shell/stacks";
