export { NoticeBatchRunScreen as default } from "@/features/reminders/screens/NoticeBatchRunScreen";
