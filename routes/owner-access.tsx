export { AccessSheet as default } from "@/features/units/screens/AccessSheet";
