import { WRITES } from "./log/writes";
import { findRoute, loadCalls } from "./server/calls";

test("every write that the log has words for is answered", () => {
  loadCalls();
  const unanswered = Object.keys(WRITES).filter((call) => {
    const [method = "", path = ""] = call.split(" ");
    return findRoute(method, path)?.route.template !== path;
  });
  expect(unanswered).toEqual([]);
});
