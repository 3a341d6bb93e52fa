export { NoteSheet as default } from "@/features/reminders/screens/NoteSheet";
