export { TermsScreen as default } from "@/features/vendor/screens/TermsScreen";
