export { RecordReminderSheet as default } from "@/features/reminders/screens/RecordReminderSheet";
