export { WelcomeScreen as default } from "@/features/residence/screens/WelcomeScreen";
