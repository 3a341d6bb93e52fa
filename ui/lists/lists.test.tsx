/*
 * Tests rows, sectioned lists and the upload bar by what is rendered and what a screen reader is
 * told. The row cases spread their props over a common base, so each names only what it changes.
 * The list cases share one builder and render it again with other data, to follow a list through a
 * change.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { View } from "react-native";
import { StatusPill } from "../status/StatusPill";
import { Text } from "../text/Text";
import { AttachmentRow } from "./AttachmentRow";
import { ListScreen } from "./ListScreen";
import { Row, type RowProps } from "./Row";

/**
 * The icon is found as text, by the character that draws it.
 */
const CHEVRON = "\ue5cc";

describe("a row", () => {
  // The name is joined from the parts that aren't empty, in a fixed order: the empty subtitle of
  // the second case leaves no stray comma. A badge adds its label, and a label given outright
  // replaces the whole.
  test.each<[Partial<RowProps>, string]>([
    [{ value: "200,00" }, "Lot B-104, 200,00"],
    [{ subtitle: "", value: "200,00" }, "Lot B-104, 200,00"],
    [{ subtitle: "Karim", value: "200,00", valueNote: "3 mois" }, "Lot B-104, Karim, 200,00, 3 mois"],
    [
      { value: "200,00", valueBadge: <StatusPill label="En retard" tone="warning" /> },
      "Lot B-104, 200,00, En retard",
    ],
    [{ subtitle: "Karim", accessibilityLabel: "Lot de Karim" }, "Lot de Karim"],
  ])("with %j is read as %s", async (props, name) => {
    await render(<Row title="Lot B-104" onPress={jest.fn()} {...props} />);
    expect(screen.getByRole("button", { name })).toBeOnTheScreen();
  });

  // The first case meets every condition for a chevron, and each other one breaks a single
  // condition.
  test.each<[string, Partial<RowProps>, boolean]>([
    ["a plain icon", { icon: "home" }, true],
    ["a value", { icon: "home", value: "1" }, false],
    ["a badge", { icon: "home", valueBadge: <View /> }, false],
    ["something trailing", { icon: "home", trailing: <View /> }, false],
    ["an icon tile", { icon: "home", iconGround: "#FFFFFF" }, false],
    ["no icon", {}, false],
    ["no way to press it", { icon: "home", onPress: undefined }, false],
  ])("with %s: %j, chevron %s", async (_what, props, shown) => {
    // The spread comes last, so that `onPress: undefined` takes the handler away again.
    await render(<Row title="Lot" onPress={jest.fn()} {...props} />);
    // Queries can be set to pass over hidden elements; asking for them keeps a hidden icon from
    // counting as absent.
    expect(screen.queryAllByText(CHEVRON, { includeHiddenElements: true })).toHaveLength(shown ? 1 : 0);
  });

  test("shows a note only under a value", async () => {
    await render(<Row title="Lot" valueNote="3 mois" />);
    expect(screen.queryByText("3 mois")).toBeNull();
    await screen.rerender(<Row title="Lot" value="200,00" valueNote="3 mois" />);
    expect(screen.getByText("3 mois")).toBeOnTheScreen();
  });

  // A line is split only if each part has at most 64 letters. The two dates have 34 and 36, so
  // they stand apart; the sentence after "Avis" has 76, so its line stays one text, dot included.
  test.each([
    ["Espèces · 2026-0100", ["Espèces", "2026-0100"]],
    ["Banque · n° 7\nDaté du 3 mars", ["Banque", "n° 7", "Daté du 3 mars"]],
    [
      "Ouverte le 3 décembre 2026 à 09:12 · Utilisée le 24 décembre 2026 à 16:48",
      ["Ouverte le 3 décembre 2026 à 09:12", "Utilisée le 24 décembre 2026 à 16:48"],
    ],
    [
      "Avis · L’eau est coupée dimanche de cinq à six heures, le temps de changer la pompe",
      ["Avis · L’eau est coupée dimanche de cinq à six heures, le temps de changer la pompe"],
    ],
  ])("breaks %j between facts, not in them", async (subtitle, facts) => {
    await render(<Row title="Lot" subtitle={subtitle} />);
    for (const fact of facts) expect(screen.getByText(fact)).toBeOnTheScreen();
  });

  test("offers its actions to a screen reader", async () => {
    const run = jest.fn();
    const actions = [
      { name: "call", label: "Appeler", run },
      { name: "remind", label: "Relancer", run: jest.fn() },
    ];
    await render(<Row title="Lot" onPress={jest.fn()} actions={actions} />);
    // Only the name travels with the event, and the row looks up the action to run by it.
    await fireEvent(screen.getByRole("button"), "accessibilityAction", {
      nativeEvent: { actionName: "call" },
    });
    expect(run).toHaveBeenCalledTimes(1);
  });

  // The row places its trailing control beside its own button, not within it, so each can be found
  // and pressed by itself.
  test("keeps a button at its end reachable", async () => {
    const [open, remove] = [jest.fn(), jest.fn()];
    const trailing = (
      <Text accessibilityRole="button" onPress={remove}>
        Retirer
      </Text>
    );
    await render(<Row title="Lot" onPress={open} trailing={trailing} />);
    await fireEvent.press(screen.getByRole("button", { name: "Retirer" }));
    expect(remove).toHaveBeenCalledTimes(1);
    expect(open).not.toHaveBeenCalled();
  });
});

describe("a list", () => {
  // The first section is empty in every case, so with no data the whole list has no row.
  const list = (data: string[], loadingMore = false) => (
    <ListScreen
      sections={[
        { key: "none", title: "Vide", data: [] },
        { key: "some", title: "Lots", data },
      ]}
      keyOf={(item) => item}
      renderRow={(item) => <Row title={item} />}
      head={<Text>Filtres</Text>}
      empty={<Text>Aucun lot</Text>}
      foot={<Text>Fin</Text>}
      loadingMore={loadingMore}
    />
  );

  test("drops sections without rows", async () => {
    await render(list(["A1", "A2"]));
    expect(screen.getByText("A2")).toBeOnTheScreen();
    expect(screen.getByText("Lots")).toBeOnTheScreen();
    expect(screen.queryByText("Vide")).toBeNull();
    expect(screen.queryByText("Aucun lot")).toBeNull();
  });

  test("without any row says so under its head", async () => {
    await render(list([]));
    expect(screen.getByText("Filtres")).toBeOnTheScreen();
    expect(screen.getByText("Aucun lot")).toBeOnTheScreen();
  });

  test("stands when a row that has just left it tells its height", async () => {
    await render(list(["A1", "A2"]));
    // The cell is looked up while A2 is still drawn, since the next render takes it away. The
    // handler sits on some ancestor of the text, hence the climb.
    let cell = screen.getByText("A2").parent;
    while (cell && !cell.props.onLayout) cell = cell.parent;
    await screen.rerender(list(["A1"]));
    const height = { nativeEvent: { layout: { x: 0, y: 0, width: 300, height: 90 } } };
    // A layout event can arrive after its row has gone; here it is sent late on purpose.
    expect(() => cell?.props.onLayout(height)).not.toThrow();
  });

  test("shows the next page on its way in place of its foot", async () => {
    await render(list(["A1"], true));
    expect(screen.queryByText("Fin")).toBeNull();
    await screen.rerender(list(["A1"]));
    expect(screen.getByText("Fin")).toBeOnTheScreen();
  });
});

// The number is rounded, 0.456 to 46, while the fill has bounds of its own: nothing sent still
// shows 3%, and 1.2 stops at the full width.
test.each([
  [0, 0, "3%"],
  [0.456, 46, "46%"],
  [1.2, 120, "100%"],
])("an upload at %s reports %s and fills %s", async (progress, now, width) => {
  await render(<AttachmentRow name="recu.pdf" state="sending" progress={progress} />);
  const bar = screen.getByRole("progressbar");
  expect(bar).toHaveAccessibilityValue({ min: 0, max: 100, now });
  expect(bar.children[0]).toHaveStyle({ width });
});
