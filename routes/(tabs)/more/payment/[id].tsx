export { PaymentScreen as default } from "@/features/money/screens/PaymentScreen";
