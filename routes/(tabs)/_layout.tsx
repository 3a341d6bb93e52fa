export { TabsLayout as default } from "@/features/home/screens/TabsLayout";
