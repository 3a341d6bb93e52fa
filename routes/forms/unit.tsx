export { UnitPickerScreen as default } from "@/features/units/screens/UnitPickerScreen";
