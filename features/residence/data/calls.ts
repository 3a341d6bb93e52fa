import type { FileAddress } from "@/shell/files";
import type { ResidenceProfile } from "./profile";
import type { Setting } from "./settings";
import type { SetupState } from "./setup";
import type { ResidenceStart, StartedResidence } from "./start";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /residence/": ResidenceProfile;
    "GET /residence/print-preview/": FileAddress;
    "GET /residence/setup/": SetupState;
    "GET /residence/start/": ResidenceStart;
    "POST /residence/start/": StartedResidence;
    "GET /settings/": { results: readonly Setting[] };
    "GET /settings/{key}/": Setting;
  }
}
