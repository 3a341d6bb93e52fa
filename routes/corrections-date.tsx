export { DateSheet as default } from "@/features/expenses/screens/DateSheet";
