export { RuleScreen as default } from "@/features/reminders/screens/RuleScreen";
