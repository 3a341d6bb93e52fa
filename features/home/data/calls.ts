/*
 * Types the answers of the home screen's endpoints by merging them into the shared Answers
 * interface, under the method and path that a call uses; a path changed in a call must change here
 * too.
 */
import type { PagedList } from "@/core/api";
import type { NotificationRow } from "./notifications";
import type { AssemblyPanel, OwedPanel, PotPanel, RemindersPanel, RepairsPanel } from "./panels";

/**
 * The imports above make this an augmentation of the existing module instead of a declaration of a
 * new one.
 */
declare module "@/core/api/answers" {
  interface Answers {
    "GET /dashboard/owed/": OwedPanel;
    "GET /dashboard/reminders/": RemindersPanel;
    "GET /dashboard/pot/": PotPanel;
    "GET /dashboard/next-assembly/": AssemblyPanel;
    "GET /repairs/summary/": RepairsPanel;
    "GET /notifications/": PagedList<NotificationRow>;
    "GET /notifications/unread-count/": { count: number };
  }
}
