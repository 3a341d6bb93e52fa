export { CashScreen as default } from "@/features/money/screens/CashScreen";
