export { SecondStepScreen as default } from "@/features/team/screens/SecondStepScreen";
