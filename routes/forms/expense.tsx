export { RecordExpenseScreen as default } from "@/features/expenses/screens/RecordExpenseScreen";
