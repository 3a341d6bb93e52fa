export { SupplierScreen as default } from "@/features/expenses/screens/SupplierScreen";
