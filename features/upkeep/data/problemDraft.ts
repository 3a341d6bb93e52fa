import type { IsoDay } from "@/core/format";
import type { Words } from "@/core/messages";
import { mustNameBuilding, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { Issues } from "@/shell/kits/form/draft";
import { completeBody, lacksRepairer, type Repaired, type RepairedBody } from "./repaired";

/** What is broken, where, since when, and whether it can wait, as forms hold it. */
export type ProblemDetails = {
  title: string;
  description: string;
  /** Of a machine that it is about; empty for none. */
  equipment: string;
  /** A building's id, or the whole residence. */
  building: string;
  location: string;
  reportedOn: IsoDay;
  urgent: boolean;
};

/** A problem, as it is being reported. Some are noted when they are solved already. */
export type ProblemDraft = ProblemDetails & Repaired & { status: "OPEN" | "IN_PROGRESS" | "DONE" };

export const emptyProblem = (
  reportedOn: IsoDay,
  building: string = WHOLE_RESIDENCE,
  equipment = "",
): ProblemDraft => ({
  title: "",
  description: "",
  building,
  location: "",
  reportedOn,
  urgent: false,
  status: "OPEN",
  repairedOn: reportedOn,
  repairer: null,
  repairerName: "",
  equipment,
});

export const problemIssues = (
  draft: ProblemDraft,
  t: Words<"mobile.problem">,
  allBuildings: boolean,
): Issues<ProblemDraft> => ({
  title: !draft.title.trim() && t("issue.title"),
  building: mustNameBuilding(draft.building, allBuildings) && t("issue.building"),
  repairer: draft.status === "DONE" && lacksRepairer(draft) && t("issue.repairer"),
});

export type ProblemBody = Partial<RepairedBody> & {
  title: string;
  reported_on: IsoDay;
  is_urgent: boolean;
  status: ProblemDraft["status"];
  building_id?: string;
  description?: string;
  location?: string;
  equipment_id?: string;
  attachment_file_ids?: readonly string[];
};

export function problemBody(draft: ProblemDraft, fileIds: readonly string[]): ProblemBody {
  const { building, status } = draft;
  const body: ProblemBody = {
    title: draft.title.trim(),
    reported_on: draft.reportedOn,
    is_urgent: draft.urgent,
    status,
    building_id: building === WHOLE_RESIDENCE ? undefined : building,
    description: draft.description.trim() || undefined,
    location: draft.location.trim() || undefined,
    equipment_id: draft.equipment || undefined,
    attachment_file_ids: fileIds.length ? fileIds : undefined,
  };
  return status === "DONE" ? { ...body, ...completeBody(draft) } : body;
}
