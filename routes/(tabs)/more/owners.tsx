export { OwnersScreen as default } from "@/features/units/screens/OwnersScreen";
