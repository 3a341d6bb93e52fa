export { CreditNotesScreen as default } from "@/features/vendor/screens/CreditNotesScreen";
