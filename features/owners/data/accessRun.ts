import { useMutation } from "@tanstack/react-query";
import { useNavigation } from "expo-router";
import { useRef, useState } from "react";
import { api, isUnanswered } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { haptic } from "@/core/device/haptics";
import type { Language } from "@/core/format";
import { jobGoesOn, jobState, useJob } from "@/shell/files";
import { tellArrival } from "@/shell/kits/downloadProgress";
import { useSecret } from "@/shell/kits/record/secret";
import { useOnceDone } from "@/shell/kits/serverWork";
import { refreshAccess } from "@/shell/refresh";
import { blobBase64 } from "./blobBase64";

/**
 * Gives access to everybody who can have it: the server works for a while, and then hands out the slips with all
 * passwords once. They are nowhere but on this screen, which asks before it is left without them.
 */
export function useAccessRun() {
  const navigation = useNavigation();
  const [once] = useState(answeredOnce);
  const [jobId, setJobId] = useState<string>();
  const job = useJob(jobId);
  const start = useMutation({
    mutationFn: async (language: Language) => {
      const { job_id } = await once({ language }, (request) =>
        api.post("/owner-access-batches/", { ...request, needs: "job_id" }),
      );
      setJobId(job_id);
    },
    onSuccess: haptic.success,
    onError: haptic.error,
  });
  const state = jobId ? jobState(job.data?.status) : "none";
  const [fetched, setFetched] = useState<string>();
  const isReady = state === "done";
  const isUnderWay = start.isPending || state === "waiting";
  // The server may be at work all the same: the same request, sent again, finds its slips.
  const isLost = isUnanswered(start.error);
  const slips = useSecret<string>(isUnderWay || (isReady && fetched !== jobId) || isLost);
  // Until the phone has read it: neither a second press nor a phone short of memory may ask for it again.
  const file = useRef<Promise<Blob>>(undefined);
  const download = useMutation({
    // Nothing is returned: the cache would keep it longer than the screen.
    mutationFn: async () => {
      if (!jobId) return;
      file.current ??= fetchSlips(jobId, () => navigation.isFocused()).catch((error) => {
        file.current = undefined;
        throw error;
      });
      slips.show(await blobBase64(await file.current));
      setFetched(jobId);
      file.current = undefined;
    },
  });

  useOnceDone(state === "waiting" && jobId, jobGoesOn, refreshAccess);

  return { state, isUnderWay, isLost, start, download, slips };
}

async function fetchSlips(jobId: string, isHere: () => boolean): Promise<Blob> {
  const { onArrival, end } = tellArrival(isHere);
  const options = { path: { job_id: jobId }, onlyOnce: true, onArrival };
  const { blob } = await api.download("/owner-access-batches/{job_id}/slips/", options).finally(end);
  return blob;
}
