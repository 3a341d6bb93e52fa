export { AmountScreen as default } from "@/features/units/screens/AmountScreen";
