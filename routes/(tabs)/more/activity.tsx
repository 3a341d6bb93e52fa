export { ActivityScreen as default } from "@/features/residence/screens/ActivityScreen";
