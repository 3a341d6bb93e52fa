export { BillingDetailsScreen as default } from "@/features/vendor/screens/BillingDetailsScreen";
