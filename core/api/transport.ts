/** How long a file may keep its reader waiting for more of it. */
export const SILENCE_MS = 30_000;

/** How much of an answer is there; the length is null where the server doesn't tell it. */
export type Arrival = { bytes: number; length: number | null };

/** Whoever waits for a file is told how much of it is there. It is given up once they have left. */
export type FileWait = { signal: AbortSignal; onArrival: (arrival: Arrival) => void };

export type TransportRequest = {
  method: string;
  url: string;
  headers: Readonly<Record<string, string>>;
  body?: string | FormData;
  /** Milliseconds until an answer must be complete. A file may take longer, as long as more of it arrives within them. */
  timeout: number;
  /** Whether cookies travel with the request. */
  credentials: boolean;
  answer: "text" | "blob";
  signal?: AbortSignal;
  onUploadProgress?: (fraction: number) => void;
  /** Only for files. */
  onArrival?: (arrival: Arrival) => void;
};

export type TransportAnswer = {
  status: number;
  body: string | Blob;
  header: (name: string) => string | null;
};

/** Gives every answer, refusals included; fails with a `TransportFailure` when none arrived. */
export type Transport = (request: TransportRequest) => Promise<TransportAnswer>;

export class TransportFailure extends Error {
  override name = "TransportFailure";
  constructor(
    /** "stopped": timed out, or given up by the caller. */
    readonly kind: "stopped" | "network",
    message: string,
  ) {
    super(message);
  }
}

/** The one transport that tells the progress of an upload on the phone and in the browser alike. */
export const xhrTransport: Transport = (request) =>
  new Promise((resolve, reject) => {
    const { signal } = request;
    const http = new XMLHttpRequest();
    http.open(request.method, request.url);
    http.withCredentials = request.credentials;
    http.responseType = request.answer;
    for (const [name, value] of Object.entries(request.headers)) http.setRequestHeader(name, value);

    const settle = (finish: () => void) => {
      clearTimeout(timer);
      signal?.removeEventListener("abort", giveUp);
      finish();
    };
    const stop = (message: string) => {
      settle(() => reject(new TransportFailure("stopped", message)));
      http.abort();
    };
    const giveUp = () => stop("Request given up");
    // The phone's own time-out only covers the connection, not an answer that never comes.
    const wait = () => setTimeout(() => stop("Request timed out"), request.timeout);
    let timer = wait();

    http.onload = () =>
      settle(() =>
        resolve({
          status: http.status,
          body: request.answer === "blob" ? http.response : http.responseText,
          header: (name) => http.getResponseHeader(name),
        }),
      );
    http.onerror = () => settle(() => reject(new TransportFailure("network", "Network request failed")));
    const { onUploadProgress } = request;
    if (onUploadProgress)
      http.upload.onprogress = ({ lengthComputable, loaded, total }) =>
        onUploadProgress(lengthComputable && total > 0 ? loaded / total : 0);

    // A phone hands over a text piece by piece to whoever asks for this: it takes longer then.
    if (request.answer === "blob")
      http.onprogress = ({ lengthComputable, loaded, total }) => {
        clearTimeout(timer);
        timer = wait();
        request.onArrival?.({ bytes: loaded, length: lengthComputable && total > 0 ? total : null });
      };

    if (signal?.aborted) return giveUp();
    signal?.addEventListener("abort", giveUp);
    http.send(request.body);
  });
