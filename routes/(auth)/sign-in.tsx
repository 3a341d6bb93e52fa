export { SignInScreen as default } from "@/features/sign-in/screens/SignInScreen";
