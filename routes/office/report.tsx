export { ReportFormScreen as default } from "@/features/residence/screens/ReportFormScreen";
