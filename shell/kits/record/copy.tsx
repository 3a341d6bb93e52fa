import { copyText } from "@/core/device/clipboard";
import { useT } from "@/core/messages";
import { Row, showNotice } from "@/ui";

/** Copies a text and says so; true once it is on the clipboard. */
function useCopy(): typeof copyText {
  const t = useT("mobile.copy");
  return async (text, isSecret) => {
    const copied = await copyText(text, isSecret);
    if (copied) showNotice(t("done"));
    return copied;
  };
}

type Props = {
  title: string;
  text: string;
  /** How the text reads on screen; not shown where it stands above already. */
  shown?: string;
  /** What a screen reader says, where the title alone doesn't tell that a press copies. */
  label?: string;
  onCopied?: () => void;
  /** The phone shows it nowhere while it is on the clipboard. */
  isSecret?: boolean;
  testID?: string;
};

/** A row that copies something at a press: an account number, a reference, a password. */
export function CopyRow({ title, text, shown, label, onCopied, isSecret, testID = "copy" }: Props) {
  const copy = useCopy();
  const press = async () => {
    if (await copy(text, isSecret)) onCopied?.();
  };
  return (
    <Row
      icon="copy"
      title={title}
      subtitle={shown}
      accessibilityLabel={label && (shown ? `${label}, ${shown}` : label)}
      onPress={() => void press()}
      testID={testID}
    />
  );
}
