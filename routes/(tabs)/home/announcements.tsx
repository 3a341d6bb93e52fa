export { AnnouncementsScreen as default } from "@/features/meetings/screens/AnnouncementsScreen";
