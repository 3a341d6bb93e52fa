export { ChooseResidenceScreen as default } from "@/features/sign-in/screens/ChooseResidenceScreen";
