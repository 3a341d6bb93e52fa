import { isApiError } from "@/core/api";
import { useT } from "@/core/messages";
import { SkeletonRows, StateView } from "@/ui";
import { useGoBack } from "../addresses";
import { AppScreen } from "./AppScreen";

export function RecordLoading({ testID }: { testID?: string }) {
  return (
    <AppScreen testID={testID}>
      <SkeletonRows count={5} />
    </AppScreen>
  );
}

interface RecordFailedProps {
  error: unknown;
  /** What to say when the record does not exist. */
  notFound: string;
  onRetry: () => void;
  testID?: string;
}

/** Reading again helps neither where nothing is nor where nothing may be seen: those lead back. */
export function RecordFailed({ error, notFound, onRetry, testID }: RecordFailedProps) {
  const t = useT("mobile.states");
  const back = { label: t("back"), onPress: useGoBack() };
  const status = isApiError(error) ? error.status : 0;
  return (
    <AppScreen testID={testID}>
      {status === 404 ? (
        <StateView icon="info" title={notFound} action={back} />
      ) : status === 403 ? (
        <StateView icon="lock" title={t("forbidden")} action={back} />
      ) : (
        <StateView icon="error" title={t("error")} action={{ label: t("retry"), onPress: onRetry }} />
      )}
    </AppScreen>
  );
}
