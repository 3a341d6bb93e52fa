export { ExpenseScreen as default } from "@/features/expenses/screens/ExpenseScreen";
