export { ResidenceFormsStack as default } from "@/shell/stacks";
