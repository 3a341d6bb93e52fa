export { ExistingPersonScreen as default } from "@/features/units/screens/ExistingPersonScreen";
