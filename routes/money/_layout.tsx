export { MoneyStack as default } from "@/shell/stacks";
