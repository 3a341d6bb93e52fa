export { SecondStepScreen as default } from "@/features/sign-in/screens/SecondStepScreen";
