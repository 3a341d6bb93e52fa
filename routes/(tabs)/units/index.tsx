export { UnitsScreen as default } from "@/features/units/screens/UnitsScreen";
