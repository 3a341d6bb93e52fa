export { InvoicesScreen as default } from "@/features/vendor/screens/InvoicesScreen";
