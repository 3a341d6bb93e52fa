/*
 * The parts of the announcement form: texts per language, how and until when it is shown, and the
 * tools of a draft. `LanguageFields` and `ShowingFields` take values and handlers from the same
 * `form`, so what is typed in one language stays in the draft while the other is on screen.
 * `DraftTools` holds no state and merely tells its parent which way to submit.
 */
import type { Language } from "@/core/format";
import { addDays } from "@/core/format/days";
import { useT } from "@/core/messages";
import { useCan, useToday } from "@/shell/me";
import { DateField, FieldGroup, Row, Section, SegmentedControl, SwitchRow, TextField } from "@/ui";
import {
  ANNOUNCEMENT_BODY_MAX,
  ANNOUNCEMENT_MAX_DAYS,
  ANNOUNCEMENT_TITLE_MAX,
  languageState,
} from "../data/announcementDraft";
import type { AnnouncementForm, AnnouncementWay } from "./useAnnouncementForm";

type LanguageProps = {
  form: AnnouncementForm;
  /**
   * The parent owns the chosen language; the segmented control just reports a press through
   * `onLanguage`.
   */
  language: Language;
  onLanguage: (language: Language) => void;
};

/** Title and text in the language on screen, each written in its own direction. */
export function LanguageFields({ form, language, onLanguage }: LanguageProps) {
  const t = useT("syndics.announcements.form");
  const words = useT("mobile.meetings");
  const direction = language === "ar" ? "rtl" : "ltr";
  // Below, this becomes the group's footer, except when nothing is written yet or a field already
  // carries the same message as its error.
  const state = languageState(form.draft, language);
  // The field name follows the language, so "ar" binds to `title_ar` and `body_ar` and leaves the
  // French texts alone.
  const title = form.field(`title_${language}`);
  const body = form.field(`body_${language}`);
  const labelOf = (key: Language) => {
    const name = t(`language.${key}`);
    // Each segment is judged by its own language, so the user sees that French is ready while
    // writing Arabic.
    return languageState(form.draft, key) === "ready" ? words("languageReady", { language: name }) : name;
  };
  // Said under the field already.
  const isTold = [title, body].some(({ error }) => error === t("half"));
  // The group is keyed by language: a switch mounts new inputs instead of reusing the old ones
  // with another text and direction.
  return (
    <>
      <SegmentedControl
        segments={LANGUAGES.map((key) => ({ key, label: labelOf(key) }))}
        value={language}
        onChange={onLanguage}
        testID="language"
      />
      <FieldGroup key={language} footer={state !== "empty" && !isTold && t(state)}>
        <TextField
          label={t("titleLabel")}
          direction={direction}
          maxLength={ANNOUNCEMENT_TITLE_MAX}
          {...title}
        />
        <TextField
          label={t("bodyLabel")}
          direction={direction}
          maxLength={ANNOUNCEMENT_BODY_MAX}
          multiline
          supporting={words("counter", { n: body.value.length, max: ANNOUNCEMENT_BODY_MAX })}
          {...body}
        />
      </FieldGroup>
    </>
  );
}

/**
 * Declared below its use, which works because it is read at render time, after the whole module
 * has run.
 */
const LANGUAGES: readonly Language[] = ["fr", "ar"];

/** How the owners' app shows it, and until when. */
export function ShowingFields({ form }: { form: AnnouncementForm }) {
  const t = useT("syndics.announcements.form");
  const noEnd = useT("syndics.announcements.showing")("noEnd");
  // Both limits of the date field count from this day: the earliest end is today, the latest
  // `ANNOUNCEMENT_MAX_DAYS` later.
  const today = useToday();
  return (
    <>
      <Section>
        <SwitchRow
          icon="urgent"
          label={t("important")}
          supporting={t("importantHelp")}
          {...form.field("is_important")}
        />
      </Section>
      <FieldGroup footer={t(form.draft.show_until ? "showUntilHelp" : "showUntilNone")}>
        <DateField
          label={t("showUntil")}
          placeholder={noEnd}
          clearLabel={t("showUntilClear")}
          min={today}
          max={addDays(today, ANNOUNCEMENT_MAX_DAYS)}
          {...form.field("show_until")}
        />
      </FieldGroup>
    </>
  );
}

/** What else can be done with a draft: see it on paper, or drop it. */
export function DraftTools({ submit }: { submit: (way: AnnouncementWay) => void }) {
  const t = useT("syndics.announcements.form");
  // Deleting needs a right of its own; the preview is offered without one.
  const mayDelete = useCan()("announcements.delete");
  return (
    <Section>
      <Row icon="print" title={t("preview")} onPress={() => submit("paper")} testID="preview" />
      {mayDelete && (
        <Row icon="trash" title={t("delete")} destructive onPress={() => submit("remove")} testID="delete" />
      )}
    </Section>
  );
}
