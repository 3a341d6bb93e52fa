export { AgendaPointSheet as default } from "@/features/meetings/screens/AgendaPointSheet";
