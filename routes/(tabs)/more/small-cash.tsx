export { SmallCashScreen as default } from "@/features/expenses/screens/SmallCashScreen";
