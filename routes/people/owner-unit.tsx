export { OwnerOfUnitScreen as default } from "@/features/owners/screens/OwnerOfUnitScreen";
