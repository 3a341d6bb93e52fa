export { SupplierFormScreen as default } from "@/features/expenses/screens/SupplierFormScreen";
