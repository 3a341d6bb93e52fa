export { MoreUnits as default } from "@/features/units/screens/UnitsScreen";
