export { WorkerScreen as default } from "@/features/expenses/screens/WorkerScreen";
