export { ChangesScreen as default } from "@/features/owners/screens/ChangesScreen";
