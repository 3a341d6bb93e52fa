export { NameSheet as default } from "@/features/expenses/screens/NameSheet";
