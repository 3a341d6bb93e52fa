export { CorrectionsFormsStack as default } from "@/shell/stacks";
