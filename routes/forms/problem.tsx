export { ReportProblemScreen as default } from "@/features/upkeep/screens/ReportProblemScreen";
