export { SessionScreen as default } from "@/features/vendor/screens/SessionScreen";
