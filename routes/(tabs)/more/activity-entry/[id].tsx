export { EntryScreen as default } from "@/features/residence/screens/EntryScreen";
