export { NoticesScreen as default } from "@/features/reminders/screens/NoticesScreen";
