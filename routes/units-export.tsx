export { ExportSheet as default } from "@/features/units/screens/ExportSheet";
