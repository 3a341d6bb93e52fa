export { SupplierRefundsScreen as default } from "@/features/expenses/screens/SupplierRefundsScreen";
