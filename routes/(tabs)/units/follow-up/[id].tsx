export { FollowUpScreen as default } from "@/features/reminders/screens/FollowUpScreen";
