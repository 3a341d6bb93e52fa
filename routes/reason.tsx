export { ReasonSheet as default } from "@/features/expenses/screens/ReasonSheet";
