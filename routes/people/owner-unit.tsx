export { OwnerOfUnitScreen as default } from "@/features/units/screens/OwnerOfUnitScreen";
