export { PaymentsScreen as default } from "@/features/money/screens/PaymentsScreen";
