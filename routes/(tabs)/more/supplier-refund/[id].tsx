export { SupplierRefundScreen as default } from "@/features/expenses/screens/SupplierRefundScreen";
