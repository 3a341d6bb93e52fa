import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { refreshSetup } from "@/shell/refresh";
import { type NewOwnerBody, type OwnerDraft, ownerChanges } from "./ownerDraft";

type Created = { id: string; draft: OwnerDraft };

/**
 * Creates an owner, and adds them to a unit if there is one. Two calls: when the second fails, the owner is there. What
 * is sent next then goes to that owner, so that there are never two of them.
 */
export function useCreateOwner(unitId: string | undefined) {
  const client = useQueryClient();
  const [created, setCreated] = useState<Created>();
  const [once] = useState(answeredOnce);

  const create = async (draft: OwnerDraft, body: NewOwnerBody, idempotencyKey: string): Promise<string> => {
    if (!created) {
      const { id } = await api.post("/owners/", { body, idempotencyKey, needs: "id" });
      setCreated({ id, draft });
      return id;
    }
    const changes = ownerChanges(created.draft, draft);
    if (Object.keys(changes).length) {
      const { confirm_duplicate } = body;
      await api.patch("/owners/{owner_id}/", {
        path: { owner_id: created.id },
        body: { ...changes, confirm_duplicate },
        idempotencyKey,
      });
      setCreated({ id: created.id, draft });
    }
    return created.id;
  };

  const save = async (draft: OwnerDraft, body: NewOwnerBody, key: string) => {
    const id = await create(draft, body, key);
    if (!unitId) return { id };
    // The owners have one more, whatever becomes of the rest.
    void refreshSetup(client);
    await once({ owner_id: id, is_main_contact: false }, (request) =>
      api.post("/units/{unit_id}/owners/", { path: { unit_id: unitId }, ...request }),
    );
    return { id };
  };
  return { save, created: created?.draft };
}
