export { VisitFormScreen as default } from "@/features/upkeep/screens/VisitFormScreen";
