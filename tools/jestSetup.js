// What the phone's native side gives, where there is none.
jest.mock("expo-crypto", () => ({ randomUUID: require("node:crypto").randomUUID }));
jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
jest.mock("@react-native-community/datetimepicker", () => ({ DateTimePickerAndroid: { open: jest.fn() } }));
