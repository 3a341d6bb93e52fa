export { RecordContributionScreen as default } from "@/features/money/screens/RecordContributionScreen";
