export { RenewContractSheet as default } from "@/features/upkeep/screens/RenewContractSheet";
