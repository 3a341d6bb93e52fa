export { InvoiceScreen as default } from "@/features/vendor/screens/InvoiceScreen";
