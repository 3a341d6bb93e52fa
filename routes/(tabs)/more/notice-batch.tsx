export { NoticeBatchScreen as default } from "@/features/reminders/screens/NoticeBatchScreen";
