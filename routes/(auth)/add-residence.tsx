export { SignInAddResidenceScreen as default } from "@/features/sign-in/screens/SignInAddResidenceScreen";
