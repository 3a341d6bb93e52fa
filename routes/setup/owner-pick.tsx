export { OwnerPickerScreen as default } from "@/features/owners/screens/OwnerPickerScreen";
