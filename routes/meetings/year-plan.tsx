export { YearPlanScreen as default } from "@/features/meetings/screens/YearPlanScreen";
