export { ResidenceScreen as default } from "@/features/residence/screens/ResidenceScreen";
