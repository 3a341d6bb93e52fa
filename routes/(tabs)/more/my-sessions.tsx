export { SessionsScreen as default } from "@/features/team/screens/SessionsScreen";
