export { SwitchOffSheet as default } from "@/features/upkeep/screens/SwitchOffSheet";
