export { AccessForAllScreen as default } from "@/features/owners/screens/AccessForAllScreen";
