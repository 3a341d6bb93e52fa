/*
 * Shows the account and its residence, the menu in its full or simple form, and the way out. Both
 * menus keep only the entries whose rule the account passes, but the full one is grouped and
 * carries unread counts. Both also place the setup row first, in the full menu within the
 * residence group. Signing out stands outside the part that depends on the account, so it can
 * still be reached when that could not be read.
 */
import { useRouter } from "expo-router";
import { showDialog } from "@/core/device/dialogs";
import { useT } from "@/core/messages";
import { signOut } from "@/core/session";
import { APP_VERSION } from "@/core/settings";
import { setupCompleteOf } from "@/features/residence/data/setup";
import { useUnreadTicketCount } from "@/features/vendor/data/tickets";
import { placeHref, RESIDENCE_SWITCH, setupHref } from "@/shell/addresses";
import { photoAllowed } from "@/shell/files";
import { AppScreen } from "@/shell/frames";
import { useCan, useChangeSimpleMode, useMe, useSimpleMode } from "@/shell/me";
import { askFirst } from "@/shell/question";
import { Avatar, ResidencePicture, Row, Section, StatusPill } from "@/ui";
import { MENU, MENU_GROUPS, SIMPLE_MENU } from "../data/menu";
import { useUnreadCount } from "../data/notifications";
import { MenuRow } from "../parts/MenuRow";
import { NotLoaded } from "../parts/NotLoaded";

/** The fifth tab: who you are, and every place that has no tab of its own. */
export function MoreScreen() {
  // The error takes over only when there is no data at all. While the account is still loading,
  // the identity rows are drawn with empty names.
  const me = useMe();
  const simple = useSimpleMode();
  return (
    <AppScreen testID="more">
      {me.error && !me.data ? (
        <NotLoaded error={me.error} onRetry={() => void me.refetch()} />
      ) : (
        <>
          <Identity />
          {simple ? <SimpleMenu /> : <FullMenu />}
        </>
      )}
      <SignOut />
    </AppScreen>
  );
}

function Identity() {
  const t = useT("mobile.more");
  const router = useRouter();
  // One request feeds both rows; the photo address is passed on only if photoAllowed accepts it,
  // otherwise the avatar gets null.
  const { data: me } = useMe();
  const residence = me?.syndic?.display_name ?? "";
  const name = me?.display_name ?? "";
  return (
    <Section>
      <Row
        leading={<ResidencePicture />}
        title={residence}
        subtitle={t("switchResidence")}
        onPress={() => router.push(RESIDENCE_SWITCH)}
        testID="more-residence"
      />
      <Row
        leading={
          <Avatar
            name={name}
            size={40}
            avatarKey={me?.avatar_key}
            photo={photoAllowed(me?.photo_url) ? me?.photo_url : null}
          />
        }
        title={name}
        subtitle={t("account")}
        onPress={() => router.push(placeHref("more", "my-account"))}
        testID="more-account"
      />
    </Section>
  );
}

function FullMenu() {
  const t = useT("mobile.more");
  const can = useCan();
  // The hooks are called here because they must not run inside the loop below. The counts are
  // looked up by entry key; a key that is not listed gives undefined, which MenuRow takes as 0.
  const waiting: Record<string, number | undefined> = {
    notifications: useUnreadCount().data?.count,
    support: useUnreadTicketCount().data?.count,
  };
  return MENU_GROUPS.map((group) => {
    // A group left without entries loses its title too, and for groupResidence the setup row goes
    // with it.
    const entries = MENU[group].filter(({ rule }) => can(rule));
    if (!entries.length) return null;
    return (
      <Section key={group} title={t(group)}>
        {group === "groupResidence" && <SetupRow />}
        {entries.map((entry) => (
          <MenuRow key={entry.key} entry={entry} count={waiting[entry.key]} />
        ))}
      </Section>
    );
  });
}

function SimpleMenu() {
  const t = useT("mobile.simple");
  const can = useCan();
  const { change, busy } = useChangeSimpleMode();
  // A second press while the change is under way does nothing. Without residence.change the mode
  // stays as it is and a dialog says whom to ask.
  const leave = () => {
    if (busy) return;
    if (can("residence.change")) change(false);
    else showDialog({ title: t("full"), message: t("askAdmin"), buttons: [{ label: t("ok") }] });
  };
  return (
    <>
      <Section>
        <SetupRow />
        {SIMPLE_MENU.filter(({ rule }) => can(rule)).map((entry) => (
          <MenuRow key={entry.key} entry={entry} />
        ))}
      </Section>
      <Section footer={t("fullBody")}>
        <Row icon="switch" title={t("full")} onPress={leave} testID="more-full" />
      </Section>
    </>
  );
}

/** Stays until the residence is set up. */
function SetupRow() {
  const nav = useT("syndics.nav");
  const todo = useT("syndics.setup.status")("todo");
  const router = useRouter();
  // Undefined, as before the account is read, hides the row just like true does.
  if (setupCompleteOf(useMe().data) !== false) return null;
  return (
    <Row
      icon="checklist"
      title={nav("setup")}
      accessibilityLabel={`${nav("setup")}, ${nav("setupMark")}`}
      valueBadge={<StatusPill tone="warning" label={todo} />}
      onPress={() => router.push(setupHref("more"))}
      testID="more-setup"
    />
  );
}

function SignOut() {
  const t = useT("mobile.more");
  const cancel = useT("mobile.lock")("cancel");
  // The sign-out itself is handed over as a callback, so pressing the row only brings up the
  // question.
  const ask = () =>
    askFirst(
      { title: t("signOutConfirm"), keep: cancel, submit: t("signOut"), destructive: true },
      () => void signOut(),
    );
  return (
    <Section footer={t("version", { version: APP_VERSION })}>
      <Row icon="signOut" title={t("signOut")} destructive onPress={ask} testID="more-sign-out" />
    </Section>
  );
}
