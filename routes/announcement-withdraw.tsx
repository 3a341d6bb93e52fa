export { WithdrawSheet as default } from "@/features/meetings/screens/WithdrawSheet";
