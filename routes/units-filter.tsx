export { FilterSheet as default } from "@/features/units/screens/FilterSheet";
