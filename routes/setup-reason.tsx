export { SetupReasonSheet as default } from "@/features/units/screens/SetupReasonSheet";
