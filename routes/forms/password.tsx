export { PasswordScreen as default } from "@/features/team/screens/PasswordScreen";
