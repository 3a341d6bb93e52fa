export { RemindersScreen as default } from "@/features/reminders/screens/RemindersScreen";
