export { AccessSheet as default } from "@/features/owners/screens/AccessSheet";
