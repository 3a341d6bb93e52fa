export { RoleFormScreen as default } from "@/features/team/screens/RoleFormScreen";
