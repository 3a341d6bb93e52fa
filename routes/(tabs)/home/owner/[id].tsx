export { OwnerScreen as default } from "@/features/owners/screens/OwnerScreen";
