export { EditStaffScreen as default } from "@/features/team/screens/EditStaffScreen";
