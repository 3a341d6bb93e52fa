export { RecordSupplierRefundScreen as default } from "@/features/expenses/screens/RecordSupplierRefundScreen";
