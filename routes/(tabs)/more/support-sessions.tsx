export { SessionsScreen as default } from "@/features/vendor/screens/SessionsScreen";
