/*
 * Lets the user share an empty template, choose a filled workbook and send it, and look at earlier
 * imports. A workbook passes through three stages: picked, fetched to the phone, then held in the
 * form's draft until it is sent. Fetching and sending can overlap with a new choice, so the name
 * on its way, the file being sent and the draft are tracked apart. Each local copy is forgotten
 * when it is replaced or has been sent, but not while it is being sent. After sending, the screen
 * of the new import opens.
 */
import { useIsFocused, useNavigation, useRouter } from "expo-router";
import { useRef, useState } from "react";
import { View } from "react-native";
import { ApiError, api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { showDialog } from "@/core/device/dialogs";
import { forgetPicked, type PickedFile, pickWorkbook, XLSX_TYPES } from "@/core/files";
import type { Language } from "@/core/format";
import { inLine, useMoment, useT } from "@/core/messages";
import { useBooks } from "@/features/units/data/books";
import { unitImportHref } from "@/shell/addresses";
import { FileRefused, usePaper } from "@/shell/files";
import { AppScreen } from "@/shell/frames";
import { FormFoot, useDraft, useForm } from "@/shell/kits/form";
import { ReadSection } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { refreshImports, useReadAgain } from "@/shell/refresh";
import { metrics, Row, Section, SummaryBlock, spacing, Text } from "@/ui";
import { isWorkbook, startImport, useUnitImports } from "../data/imports";
import { useSignHelp } from "../parts/ImportSections";

/** Where many units come in at once, from a workbook that was filled in on a computer. */
export function ImportsScreen() {
  const t = useT("mobile.setup.import");
  const readAgain = useReadAgain(keys.unitImport.list());
  return (
    <AppScreen onRefresh={() => void readAgain()} testID="unit-imports">
      <Header title={t("title")} />
      <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
        {t("description")}
      </Text>
      <Templates />
      <Workbook />
      <Earlier />
    </AppScreen>
  );
}

function Templates() {
  const t = useT("mobile.setup.import");
  const { share } = usePaper();
  // Returns a press handler for one language. The template's id is asked for in a function, so the
  // request is made when sharing calls for it and not when the screen is drawn.
  const templateIn = (language: Language) => () =>
    void share(
      {
        kind: "file",
        fileId: async () => (await api.get("/unit-imports/template/", { query: { language } })).id,
        contentType: XLSX_TYPES[0],
      },
      t("templateFile", { language }),
    );
  return (
    <Section title={t("templates")} footer={t("templatesHelp")}>
      <Row icon="table" title={t("templateFr")} onPress={templateIn("fr")} testID="template-fr" />
      <Row icon="table" title={t("templateAr")} onPress={templateIn("ar")} testID="template-ar" />
    </Section>
  );
}

type Draft = { file: PickedFile | null };

/** The filled workbook: chosen, then sent to be looked over. */
function Workbook() {
  const t = useT("mobile.setup.import");
  const files = useT("mobile.files");
  const signHelp = useSignHelp();
  const { year, waits } = useBooks();
  const startHelp = t(waits ? "startWaiting" : "start", { year });
  const router = useRouter();
  const navigation = useNavigation();
  const [wrongType, setWrongType] = useState(false);
  /** The name of the workbook that is being fetched: nothing else is sent in its place. */
  const [coming, setComing] = useState("");
  // A ref and not state: choose goes on after its awaits with the values of an older render, and
  // through the ref it still sees what is being sent at that moment.
  const onItsWay = useRef<PickedFile>(null);
  const edit = useDraft<Draft>({ file: null });
  const { file } = edit.draft;

  const form = useForm(edit, {
    body: () => ({ file }),
    send: async ({ file }) => {
      // The button is disabled without a file; this also narrows the type for the lines below.
      if (!file) throw new Error("There is no file to send.");
      onItsWay.current = file;
      try {
        return await startImport(file);
      } catch (error) {
        // A refused file becomes an ApiError with a translated message, so the form meets it in
        // the same shape as a refusal by the server. Other errors pass through unchanged. The
        // draft keeps its file either way, and startImport can go on with that same object at the
        // next try.
        if (!(error instanceof FileRefused)) throw error;
        throw new ApiError({ status: 422, code: "FILE_REFUSED", message: t("fileRefused") });
      } finally {
        onItsWay.current = null;
      }
    },
    refresh: refreshImports,
    stays: true,
    // Runs after a successful send. The comparison is by identity: if "un.xlsx" was sent and
    // "deux.xlsx" chosen meanwhile, the draft keeps the second.
    next: ({ id }, { file: sent }) => {
      if (sent) forgetPicked(sent);
      // One that was chosen meanwhile waits for its turn.
      edit.set((now) => (now.file === sent ? { file: null } : now));
      // Whoever has moved on to another screen isn't pulled away from it.
      if (navigation.isFocused()) router.push(unitImportHref(id));
    },
  });

  const choose = async () => {
    // Returning null lets a failed pick and a failed fetch both end at the early returns below,
    // after the dialog has told of it.
    const tell = () => {
      showDialog({ title: t("pickFailed"), buttons: [{ label: t("ok") }] });
      return null;
    };
    const picked = await pickWorkbook().catch(tell);
    if (!picked) return;
    // Set on every pick, so a proper workbook also clears the message left by a wrong one. A wrong
    // one leaves the draft as it was.
    setWrongType(!isWorkbook(picked));
    if (!isWorkbook(picked)) return;
    // From here until the fetch ends, the row shows this name and neither choosing nor sending is
    // possible. The earlier file stays in the draft in case the fetch fails.
    setComing(picked.name);
    const fetched = await picked.fetch().catch(tell);
    // Cleared before the result is looked at; after a failure the row would otherwise stay
    // blocked.
    setComing("");
    if (!fetched) return;
    // The replaced copy is forgotten here unless it is being sent; in that case the form's next
    // step does it after the answer.
    if (file && file !== onItsWay.current) forgetPicked(file);
    edit.change({ file: fetched });
  };
  return (
    <>
      <Section title={t("file")} footer={`${t("fileHelp")} ${signHelp} ${startHelp}`}>
        <Row
          icon={file ? "table" : "upload"}
          title={coming || (file?.name ?? t("choose"))}
          subtitle={coming ? files("fetching") : file && t("chosen")}
          onPress={form.sending || coming ? undefined : () => void choose()}
          testID="choose-workbook"
        />
      </Section>
      <SummaryBlock tone="destructive" lines={wrongType ? [t("wrongType")] : []} />
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md, gap: spacing.sm }}>
        <FormFoot form={form} submit={t(form.sending ? "sending" : "send")} disabled={!file || !!coming} />
      </View>
    </>
  );
}

function Earlier() {
  const t = useT("mobile.setup.import");
  const moment = useMoment();
  const router = useRouter();
  // The focus is passed on so that the list is read repeatedly only while this screen is in front
  // and an import is being worked on.
  const imports = useUnitImports(useIsFocused());
  // Nothing is shown during the first load or when there are no imports yet, but an error still
  // brings up the section so that it can be seen.
  if (!imports.data?.results.length && !imports.error) return null;
  return (
    <ReadSection title={t("history")} read={imports}>
      {({ results }) =>
        results.map(({ id, file, created_at, row_count, status }) => (
          <Row
            key={id}
            icon="table"
            title={file.file_name}
            subtitle={inLine(moment.full(created_at), row_count !== null && t("rows", { count: row_count }))}
            value={t(`status.${status}`)}
            ltrValue={false}
            onPress={() => router.push(unitImportHref(id))}
            testID={`import-${id}`}
          />
        ))
      }
    </ReadSection>
  );
}
