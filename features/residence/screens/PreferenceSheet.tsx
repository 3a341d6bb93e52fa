/*
 * Edits one setting as text, whatever its type. The draft holds a string, and settingValue turns
 * it into a value of the setting or gives null when it doesn't fit. The form can send in two ways:
 * a save that patches the value, and a reset that posts to a path of its own. Editor picks the
 * control by the setting's type and choices, and each control writes to the same draft field.
 */
import { api } from "@/core/api";
import { onLines, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { type FormOf, SendButton, SheetGate, SheetPage, useDraft, useForm, way } from "@/shell/kits/form";
import { refreshPreferences } from "@/shell/refresh";
import { FieldGroup, MenuPicker, Row, Section, SwitchRow, TextField } from "@/ui";
import { type Setting, settingValue, useSetting, useValueWords } from "../data/settings";

/** Changes one choice of the residence, or gives it back to the vendor's default. */
export function PreferenceSheet() {
  const t = useT("syndics.settings.preferences");
  const { key } = useParams("key");
  return (
    <SheetGate title={t("title")} read={useSetting(key)}>
      {(setting) => <PreferenceForm setting={setting} />}
    </SheetGate>
  );
}

function PreferenceForm({ setting }: { setting: Setting }) {
  const t = useT("syndics.settings.preferences");
  const moment = useMoment();
  const words = useValueWords();
  const { key, min, max, updated_at, updated_by } = setting;
  const edit = useDraft({ value: String(setting.value) }, { edits: true });
  // Tests of this value must compare with null, because false and 0 are falsy and still proper
  // values.
  const value = settingValue(setting, edit.draft.value);
  const form = useForm(
    edit,
    {
      // What the setting doesn't take can't be sent.
      body: () => ({ value: value ?? setting.value }),
      send: (body, idempotencyKey) => api.patch("/settings/{key}/", { path: { key }, body, idempotencyKey }),
      refresh: refreshPreferences,
      notice: () => t("saved"),
    },
    {
      reset: way({
        // The reset has no value to send, so its body is empty and send ignores it. The default is
        // given in leaves as text, the form in which the draft holds values.
        body: () => ({}),
        leaves: { value: String(setting.default) },
        send: (_body, idempotencyKey) =>
          api.post("/settings/{key}/reset/", { path: { key }, idempotencyKey }),
        refresh: refreshPreferences,
        notice: () => t("resetDone"),
      }),
    },
  );
  // Worded only when both limits are there. The comparison with null lets a limit of 0 count, so 0
  // and 30 give a sentence, while a minimum alone gives false.
  const bounds = min !== null && max !== null && t("bounds", { min, max });
  // Saving compares the parsed value with the stored one, not the text. The reset button also
  // stays while form.repeats is "reset", even if the setting already reads as default by then.
  return (
    <SheetPage
      title={setting.label}
      body={setting.help}
      form={form}
      submit={t("save")}
      disabled={value === null || value === setting.value}
      more={
        (!setting.is_default || form.repeats === "reset") && (
          <SendButton form={form} way="reset" label={t("reset")} variant="plain" />
        )
      }
      testID="preference"
    >
      <Editor setting={setting} form={form} wrong={value === null && bounds} />
      <Section footer={onLines(t("default", { value: words(setting, setting.default) }), bounds)}>
        {updated_at && updated_by && (
          <Row
            icon="history"
            title={t("changedBy", { moment: moment.full(updated_at), name: updated_by.label })}
            wholeSubtitle
          />
        )}
      </Section>
    </SheetPage>
  );
}

type EditorProps = { setting: Setting; form: FormOf<{ value: string }>; wrong: string | false };

/** A switch, a list of choices or a field: what the setting's values ask for. */
function Editor({ setting, form, wrong }: EditorProps) {
  const office = useT("mobile.office");
  const words = useValueWords();
  const { label, type, choices, min } = setting;
  // Spread first in each control, so the props written after it win, such as the switch's value
  // and onChange.
  const field = form.field("value");
  // The draft holds text, so the switch is on for exactly "true", and flipping it writes "true" or
  // "false" back.
  if (type.toUpperCase() === "BOOLEAN")
    return (
      <Section>
        <SwitchRow
          {...field}
          label={label}
          value={field.value === "true"}
          onChange={(on) => field.onChange(String(on))}
        />
      </Section>
    );
  // An empty list counts as no choices and falls through to the text field. The keys are made
  // strings to match the draft.
  if (choices?.length)
    return (
      <FieldGroup>
        <MenuPicker
          label={label}
          {...field}
          options={choices.map((choice) => ({ key: String(choice), label: words(setting, choice) }))}
        />
      </FieldGroup>
    );
  // While the text doesn't fit, this message comes before the field's own error. Without a full
  // range, wrong is false and the general words stand in.
  const invalid = settingValue(setting, field.value) === null && (wrong || office("invalid"));
  // An INTEGER setting without a minimum counts as -1 here and gets the numeric keyboard; a
  // minimum of 0 gets the number pad.
  return (
    <FieldGroup>
      <TextField
        label={label}
        {...field}
        error={invalid || field.error}
        // A number pad has no minus sign.
        keyboardType={
          type.toUpperCase() !== "INTEGER" ? "default" : (min ?? -1) < 0 ? "numeric" : "number-pad"
        }
        maxLength={9}
      />
    </FieldGroup>
  );
}
