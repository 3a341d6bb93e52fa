export { DepositDetailScreen as default } from "@/features/money/screens/DepositDetailScreen";
