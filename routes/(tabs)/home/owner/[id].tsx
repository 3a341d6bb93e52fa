export { OwnerScreen as default } from "@/features/units/screens/OwnerScreen";
