export { SuppliersScreen as default } from "@/features/expenses/screens/SuppliersScreen";
