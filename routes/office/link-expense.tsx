export { LinkExpenseScreen as default } from "@/features/expenses/screens/LinkExpenseScreen";
