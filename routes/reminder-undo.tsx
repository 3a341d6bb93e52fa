export { UndoSheet as default } from "@/features/reminders/screens/UndoSheet";
