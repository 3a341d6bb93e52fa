export { ReceiptScreen as default } from "@/features/money/screens/ReceiptScreen";
