export { CategoryPickerScreen as default } from "@/features/expenses/screens/CategoryPickerScreen";
