export { AskDeletionScreen as default } from "@/features/vendor/screens/AskDeletionScreen";
