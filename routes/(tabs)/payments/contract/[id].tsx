export { ContractScreen as default } from "@/features/upkeep/screens/ContractScreen";
