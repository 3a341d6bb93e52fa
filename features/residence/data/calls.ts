import type { SetupState } from "./setup";
import type { ResidenceStart, StartedResidence } from "./start";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /residence/setup/": SetupState;
    "GET /residence/start/": ResidenceStart;
    "POST /residence/start/": StartedResidence;
  }
}
