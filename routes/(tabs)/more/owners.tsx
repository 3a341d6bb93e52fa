export { OwnersScreen as default } from "@/features/owners/screens/OwnersScreen";
