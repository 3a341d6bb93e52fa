export { OwnAmountScreen as default } from "@/features/units/screens/OwnAmountScreen";
