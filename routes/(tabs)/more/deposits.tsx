export { DepositsScreen as default } from "@/features/money/screens/DepositsScreen";
