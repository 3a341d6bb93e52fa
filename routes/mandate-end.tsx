export { MandateEndSheet as default } from "@/features/meetings/screens/MandateEndSheet";
