export { CancelPaymentSheet as default } from "@/features/money/screens/CancelPaymentSheet";
