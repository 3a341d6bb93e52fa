export { StaffPasswordSheet as default } from "@/features/team/screens/StaffPasswordSheet";
