export { ChoosePasswordScreen as default } from "@/features/sign-in/screens/ChoosePasswordScreen";
