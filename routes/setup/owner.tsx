export { OwnerFormScreen as default } from "@/features/owners/screens/OwnerFormScreen";
