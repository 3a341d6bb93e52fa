export { DepositScreen as default } from "@/features/money/screens/DepositScreen";
