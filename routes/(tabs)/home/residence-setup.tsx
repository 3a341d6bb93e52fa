export { SetupScreen as default } from "@/features/residence/screens/SetupScreen";
