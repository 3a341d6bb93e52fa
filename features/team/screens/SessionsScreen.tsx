import { useState } from "react";
import { View } from "react-native";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { inLine, useMoment, useT } from "@/core/messages";
import { inSession } from "@/core/session";
import { AppScreen } from "@/shell/frames";
import { useWrite } from "@/shell/kits/act";
import { CountedViews } from "@/shell/kits/list/views";
import { ReadSection } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { refreshSessions, useReadAgain } from "@/shell/refresh";
import { Button, metrics, Row, Section, SectionHeader, spacing } from "@/ui";
import {
  type AccountSession,
  deviceIcon,
  type SignInEntry,
  type SignInView,
  signInsOf,
  useSessions,
  useSignIns,
} from "../data/account";

/** Where the account is signed in and who tried to sign in to it, so that its user sees a stranger. */
export function SessionsScreen() {
  const t = useT("syndics.account.sessions");
  const readAgain = useReadAgain(keys.account.sessions(), keys.account.signIns());
  return (
    <AppScreen onRefresh={() => void readAgain()} testID="sessions">
      <Header title={t("title")} />
      <OpenSessions />
      <SignIns />
      <Section footer={`${t("advice.title")} ${t("advice.description")}`} />
    </AppScreen>
  );
}

function OpenSessions() {
  const t = useT("syndics.account.sessions");
  const words = useT("mobile.myAccount");
  const sessions = useSessions();
  const { busy, ask } = useWrite(refreshSessions, words, t("confirm.cancel"));
  const others = sessions.data?.filter(({ is_current }) => !is_current).length ?? 0;

  const end = ({ id, device_label }: AccountSession) =>
    ask({
      of: id,
      title: t("confirm.oneTitle"),
      body: t("confirm.oneDescription", { device: device_label || t("open.unknownDevice") }),
      submit: t("confirm.oneSubmit"),
      destructive: true,
      call: () => inSession(() => api.post("/auth/sessions/{session_id}/end/", { path: { session_id: id } })),
      done: t("confirm.oneDone"),
    });
  const endOthers = () =>
    ask({
      title: t("confirm.othersTitle"),
      body: t("confirm.othersDescription", { count: others }),
      submit: t("confirm.othersSubmit"),
      destructive: true,
      call: () => inSession(() => api.post("/auth/sessions/end-others/")),
      done: t("confirm.othersDone"),
    });
  return (
    <>
      <ReadSection read={sessions} title={t("open.title")} footer={words("sessionsFoot")}>
        {(list) => list.map((session) => <SessionRow key={session.id} session={session} onEnd={end} />)}
      </ReadSection>
      {others > 0 && (
        <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md }}>
          <Button
            variant="destructive"
            label={t("endOthers")}
            busy={busy}
            onPress={endOthers}
            testID="end-others"
          />
        </View>
      )}
    </>
  );
}

type SessionProps = { session: AccountSession; onEnd: (session: AccountSession) => void };

function SessionRow({ session, onEnd }: SessionProps) {
  const t = useT("syndics.account.sessions");
  const thisPhone = useT("mobile.myAccount")("thisPhone");
  const moment = useMoment();
  const { is_current: isCurrent, client_kind, device_label, last_used_at, ip_address } = session;
  return (
    <Row
      icon={deviceIcon(client_kind)}
      title={device_label || t("open.unknownDevice")}
      subtitle={[
        inLine(isCurrent && thisPhone, ip_address),
        t("open.lastUsed", { date: moment.full(last_used_at) }),
      ].join("\n")}
      value={t(isCurrent ? "open.current" : "open.end")}
      valueTone={isCurrent ? "brand" : "destructive"}
      ltrValue={false}
      onPress={isCurrent ? undefined : () => onEnd(session)}
      testID={isCurrent ? "session-current" : "session-other"}
    />
  );
}

function SignIns() {
  const t = useT("syndics.account.sessions.signIns");
  const words = useT("mobile.myAccount");
  const entries = useSignIns();
  const [view, setView] = useState<SignInView>("all");
  const viewOf = (key: SignInView, label: string) => ({
    key,
    label,
    count: entries.data && signInsOf(entries.data, key).length,
  });
  return (
    <>
      <SectionHeader title={t("title")} />
      <CountedViews
        words={words}
        views={[viewOf("all", t("all")), viewOf("success", t("successes")), viewOf("failed", t("failures"))]}
        value={view}
        onChange={setView}
        testID="sign-ins"
      />
      <ReadSection read={entries} footer={t("description")}>
        {(all) => {
          const shown = signInsOf(all, view);
          if (!shown.length) return <Row title={t(all.length ? "emptyFiltered" : "empty")} />;
          return shown.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two attempts may be alike in everything
            <SignInRow key={index} entry={entry} />
          ));
        }}
      </ReadSection>
    </>
  );
}

function SignInRow({ entry }: { entry: SignInEntry }) {
  const t = useT("syndics.account.sessions.signIns");
  const moment = useMoment();
  const { success, device_label, step, ip_address, occurred_at } = entry;
  return (
    <Row
      icon={success ? "success" : "error"}
      title={device_label || t("unknownDevice")}
      subtitle={[
        inLine(t.has(`step.${step}`) ? t(`step.${step}`) : step, ip_address),
        moment.full(occurred_at),
      ].join("\n")}
      value={t(success ? "success" : "failed")}
      valueTone={success ? "success" : "destructive"}
      ltrValue={false}
      testID="sign-in"
    />
  );
}
