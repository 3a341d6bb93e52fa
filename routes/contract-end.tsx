export { EndContractSheet as default } from "@/features/upkeep/screens/EndContractSheet";
