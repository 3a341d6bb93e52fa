export { PeopleFormsStack as default } from "@/shell/stacks";
