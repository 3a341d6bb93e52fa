export { WorkerFormScreen as default } from "@/features/expenses/screens/WorkerFormScreen";
