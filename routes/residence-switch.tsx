export { ResidenceSwitch as default } from "@/features/sign-in/screens/ResidenceSwitch";
