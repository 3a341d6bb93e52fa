export { PlaceholderLogosScreen as default } from "@/features/residence/screens/PlaceholderLogosScreen";
