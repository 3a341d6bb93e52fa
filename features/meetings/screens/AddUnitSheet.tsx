import { useState } from "react";
import { api, useErrorText } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { useSearch } from "@/shell/kits/search";
import { FieldGroup, Row, Section, SkeletonRows, StateView, TextField, useOnline } from "@/ui";
import { useUnitSearch } from "../data/lines";
import { useAssemblyWrite } from "../parts/useAssemblyWrite";

/** Convenes a unit that was added to the residence after the assembly was prepared. */
export function AddUnitSheet() {
  const { assembly } = useParams("assembly");
  const t = useT("syndics.assemblies.invitations.add");
  const noMatch = useT("syndics.assemblies.invitations")("noMatch");
  const errorText = useErrorText();
  const online = useOnline();
  const goBack = useGoBack();
  const write = useAssemblyWrite();
  const [once] = useState(answeredOnce);
  const { text, settled, setText } = useSearch();
  const { data, error } = useUnitSearch(settled);

  const add = (unit: string) =>
    write.send({
      call: () =>
        once({ unit_id: unit }, (request) =>
          api.post("/assemblies/{assembly_id}/units/", { path: { assembly_id: assembly }, ...request }),
        ),
      done: t("done"),
      next: goBack,
    });
  return (
    <SheetFrame title={t("title")} body={t("description")} testID="assembly-unit">
      <FieldGroup>
        <TextField
          label={t("unit")}
          placeholder={t("placeholder")}
          value={text}
          onChangeText={setText}
          autoCapitalize="characters"
          autoCorrect={false}
          autoFocus
          direction="ltr"
          testID="unit"
        />
      </FieldGroup>
      {settled &&
        !data &&
        (error ? <StateView icon="error" title={errorText(error)} /> : <SkeletonRows count={3} />)}
      {settled && data && !data.results.length && <StateView icon="search" title={noMatch} />}
      <Section>
        {settled &&
          data?.results.map(({ id, reference, building }) => (
            <Row
              key={id}
              title={reference}
              subtitle={building?.name}
              value={t("submit")}
              valueTone="brand"
              ltrValue={false}
              onPress={online && !write.busy ? () => void add(id) : undefined}
              testID={`add-${reference}`}
            />
          ))}
      </Section>
    </SheetFrame>
  );
}
