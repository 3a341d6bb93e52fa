export { EditResidenceScreen as default } from "@/features/residence/screens/EditResidenceScreen";
