export { RecordPaymentScreen as default } from "@/features/money/screens/RecordPaymentScreen";
