export { AttachScreen as default } from "@/features/units/screens/AttachScreen";
