export { CandidatePickerScreen as default } from "@/features/meetings/screens/CandidatePickerScreen";
