export { AccountAddResidenceScreen as default } from "@/features/sign-in/screens/AccountAddResidenceScreen";
