export { MandateFormScreen as default } from "@/features/meetings/screens/MandateFormScreen";
