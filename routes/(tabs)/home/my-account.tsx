export { AccountScreen as default } from "@/features/units/screens/AccountScreen";
