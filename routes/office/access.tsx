export { AccessScreen as default } from "@/features/team/screens/AccessScreen";
