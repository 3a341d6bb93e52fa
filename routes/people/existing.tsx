export { ExistingPersonScreen as default } from "@/features/owners/screens/ExistingPersonScreen";
