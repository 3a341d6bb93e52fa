export { AddStaffScreen as default } from "@/features/team/screens/AddStaffScreen";
