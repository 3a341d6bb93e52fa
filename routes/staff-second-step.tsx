export { StaffSecondStepSheet as default } from "@/features/team/screens/StaffSecondStepSheet";
