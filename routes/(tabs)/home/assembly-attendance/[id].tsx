export { AttendanceScreen as default } from "@/features/meetings/screens/AttendanceScreen";
