export { AmountScreen as default } from "@/features/buildings/screens/AmountScreen";
