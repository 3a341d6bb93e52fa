export { PayeePickerScreen as default } from "@/features/expenses/screens/PayeePickerScreen";
