export { LettersScreen as default } from "@/features/reminders/screens/LettersScreen";
