export { AnnouncementScreen as default } from "@/features/meetings/screens/AnnouncementScreen";
