export { HistoryScreen as default } from "@/features/reminders/screens/HistoryScreen";
