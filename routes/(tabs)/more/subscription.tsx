export { SubscriptionScreen as default } from "@/features/vendor/screens/SubscriptionScreen";
