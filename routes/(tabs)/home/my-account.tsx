export { AccountScreen as default } from "@/features/team/screens/AccountScreen";
