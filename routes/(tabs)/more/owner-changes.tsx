export { ChangesScreen as default } from "@/features/units/screens/ChangesScreen";
