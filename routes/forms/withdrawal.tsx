export { WithdrawalScreen as default } from "@/features/expenses/screens/WithdrawalScreen";
