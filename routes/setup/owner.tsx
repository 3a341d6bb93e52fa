export { OwnerFormScreen as default } from "@/features/units/screens/OwnerFormScreen";
