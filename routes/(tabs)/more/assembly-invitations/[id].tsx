export { InvitationsScreen as default } from "@/features/meetings/screens/InvitationsScreen";
