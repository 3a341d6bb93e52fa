export { RolesScreen as default } from "@/features/team/screens/RolesScreen";
