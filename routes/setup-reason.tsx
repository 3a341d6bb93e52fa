export { SetupReasonSheet as default } from "@/features/residence/screens/SetupReasonSheet";
