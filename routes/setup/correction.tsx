export { CorrectionScreen as default } from "@/features/units/screens/CorrectionScreen";
