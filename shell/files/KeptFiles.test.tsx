/*
 * Renders a record's files beside a hand-made upload queue and checks what the rows say and offer
 * as either changes. `slip` makes a stored file, and `queue` one upload for each state that it is
 * given, none without any. The texts are matched in French, so the messages are loaded before the
 * first test.
 */
import { render, screen } from "@testing-library/react-native";
import { loadMessages } from "@/core/messages";
import { KeptFiles } from "./KeptFiles";
import type { QueuedUpload, UploadPurpose } from "./uploads";

// No navigator surrounds the component here, so the hook is replaced by one that reports a focused
// screen.
jest.mock("expo-router", () => ({ useNavigation: () => ({ isFocused: () => true }) }));

const slip = (id: string) => ({ file: { id, file_name: `${id}.pdf`, content_type: "application/pdf" } });
const queue = (...states: QueuedUpload["state"][]) => ({
  purpose: "EXPENSE_PROOF" as UploadPurpose,
  uploads: states.map((state, index) => ({
    key: `upload-${index}`,
    file: { uri: "file:///a.jpg", name: `photo ${index}`, type: "image/jpeg", isPhoto: true },
    state,
    progress: 0,
    fileId: null,
    error: null,
  })),
  add: jest.fn(),
  choose: jest.fn(),
  retry: jest.fn(),
  remove: jest.fn(),
  reset: jest.fn(),
  leaveTo: jest.fn(),
  ids: [],
  busy: false,
});

beforeAll(() => loadMessages("fr"));

test("what is stored and what is on its way share the room that a record has", async () => {
  const files = [slip("a"), slip("b")];
  const { rerender } = await render(<KeptFiles files={files} uploads={queue()} max={3} canAdd />);
  expect(screen.getByTestId("add-file")).toBeVisible();
  // Two stored files and one failed upload make 3, the maximum: a failed upload still holds its
  // place. `canAdd` stays true, so it is the count that takes the button away.
  await rerender(<KeptFiles files={files} uploads={queue("failed")} max={3} canAdd />);
  expect(screen.queryByTestId("add-file")).toBeNull();
  expect(screen.getByText(/^3 /)).toBeVisible();
});

test("there is none only while nothing is on its way", async () => {
  const { rerender } = await render(<KeptFiles files={[]} uploads={queue()} canAdd={false} none="Aucun" />);
  expect(screen.getByText("Aucun")).toBeVisible();
  await rerender(<KeptFiles files={[]} uploads={queue("sending")} canAdd={false} none="Aucun" />);
  expect(screen.queryByText("Aucun")).toBeNull();
});

test("a refused file is told what the server takes, which is more for the library of papers", async () => {
  const refused = queue("refused");
  const { rerender } = await render(<KeptFiles files={[]} uploads={refused} canAdd />);
  expect(screen.getByText(/ 10 Mo /)).toBeVisible();
  // Only the purpose differs from the first render, so the change from 10 to 20 comes from it
  // alone.
  await rerender(<KeptFiles files={[]} uploads={{ ...refused, purpose: "RESIDENCE_PAPER" }} canAdd />);
  expect(screen.getByText(/refusé.* 20 Mo /)).toBeVisible();
});
