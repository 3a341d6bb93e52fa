export { UpkeepFormsStack as default } from "@/shell/stacks";
