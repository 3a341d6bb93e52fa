export { ContractFormScreen as default } from "@/features/upkeep/screens/ContractFormScreen";
