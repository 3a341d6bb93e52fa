export { OwnerPickerScreen as default } from "@/features/units/screens/OwnerPickerScreen";
