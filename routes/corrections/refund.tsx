export { RecordRefundScreen as default } from "@/features/money/screens/RecordRefundScreen";
