export { ImportsScreen as default } from "@/features/imports/screens/ImportsScreen";
