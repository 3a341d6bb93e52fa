export { StaffScreen as default } from "@/features/team/screens/StaffScreen";
