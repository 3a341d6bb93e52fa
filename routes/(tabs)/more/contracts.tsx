export { ContractsScreen as default } from "@/features/upkeep/screens/ContractsScreen";
