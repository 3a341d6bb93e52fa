export { RefundsScreen as default } from "@/features/money/screens/RefundsScreen";
