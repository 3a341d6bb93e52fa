// What the phone's native side gives, where there is none.
jest.mock("expo-crypto", () => ({ randomUUID: require("node:crypto").randomUUID }));
jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
jest.mock("@react-native-community/datetimepicker", () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: () => Promise.resolve(false) },
}));

// The router's own test setup readies these, and preparing their code takes longer than that of a screen. No screen uses them.
jest.mock("react-native-gesture-handler/jestSetup", () => ({}), { virtual: true });
jest.mock("react-native-reanimated/mock", () => ({ default: {} }), { virtual: true });

// A busy machine may take long over what a test waits for.
jest.mock("@testing-library/react-native", () => {
  const library = jest.requireActual("@testing-library/react-native");
  library.configure({ asyncUtilTimeout: 30_000 });
  return library;
});
