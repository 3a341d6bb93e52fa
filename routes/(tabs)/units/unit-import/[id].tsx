export { ImportScreen as default } from "@/features/imports/screens/ImportScreen";
