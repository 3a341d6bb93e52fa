export { Balances as default } from "@/features/units/screens/BalancesScreen";
