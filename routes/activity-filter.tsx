export { ActivityFilterSheet as default } from "@/features/residence/screens/ActivityFilterSheet";
