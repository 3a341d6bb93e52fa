export { ImportScreen as default } from "@/features/units/screens/ImportScreen";
