export { NameSheet as default } from "@/features/units/screens/NameSheet";
