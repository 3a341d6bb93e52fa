export { ExpensesScreen as default } from "@/features/expenses/screens/ExpensesScreen";
