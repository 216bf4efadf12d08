/** The store and the sensor answer as their packages do on real phones. */
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { biometrics } from "./biometrics.native";

const mockStore = {
  deleteItemAsync: jest.fn(async () => undefined),
  setItemAsync: jest.fn(async (..._: ReadonlyArray<unknown>) => undefined),
  getItemAsync: jest.fn(async (..._: ReadonlyArray<unknown>): Promise<string | null> => null)
};
jest.mock("expo-secure-store", () => ({
  WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
  deleteItemAsync: () => mockStore.deleteItemAsync(),
  setItemAsync: (...given: ReadonlyArray<unknown>) => mockStore.setItemAsync(...given),
  getItemAsync: (...given: ReadonlyArray<unknown>) => mockStore.getItemAsync(...given)
}));
const mockSensor = { level: 3, types: [1], isEnrolled: true, isThere: true };
const mockAskFace = jest.fn(async () => ({ success: true }));
jest.mock("expo-local-authentication", () => ({
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2 },
  SecurityLevel: { NONE: 0, BIOMETRIC_WEAK: 2, BIOMETRIC_STRONG: 3 },
  authenticateAsync: () => mockAskFace(),
  getEnrolledLevelAsync: async () => mockSensor.level,
  hasHardwareAsync: async () => mockSensor.isThere,
  isEnrolledAsync: async () => mockSensor.isEnrolled,
  supportedAuthenticationTypesAsync: async () => mockSensor.types
}));

const prompt = { title: "Title", description: "Why", cancelLabel: "Cancel" };

beforeEach(async () => {
  jest.clearAllMocks();
  await resetPhone();
  Object.assign(mockSensor, { level: 3, types: [1], isEnrolled: true, isThere: true });
});

it.each([
  [3, [1, 2], { type: "BIOMETRICS" }],
  [2, [1, 2], { failure: "NotEnrolled" }],
  [2, [2], { failure: "NotSupported" }],
  [1, [1], { failure: "NotEnrolled" }]
])("an Android phone with the level %i and the sensors %j: %j", async (level, types, answer) => {
  Object.assign(mockSensor, { level, types });
  expect(await biometrics.sensor()).toEqual(answer);
});

it.each([
  ["ios", [2], "NotAllowed"],
  ["ios", [], "NotSupported"],
  ["android", [2], "NotSupported"]
] as const)("%s: a sensor that can't be used, among %j, is %s", async (os, types, failure) => {
  changeSettings({ os });
  Object.assign(mockSensor, { types, isThere: false });
  expect(await biometrics.sensor()).toEqual({ failure });
});

it("the permission lies where only those who are enrolled can read it", async () => {
  for (const [os, types, faces] of [
    ["android", [2], 0],
    ["ios", [1], 0],
    ["ios", [2], 1]
  ] as const) {
    jest.clearAllMocks();
    changeSettings({ os });
    Object.assign(mockSensor, { types });
    await biometrics.permit(prompt);
    expect(mockAskFace).toHaveBeenCalledTimes(faces);
    expect(mockStore.deleteItemAsync).toHaveBeenCalledTimes(1);
    const [key, value, options] = mockStore.setItemAsync.mock.lastCall ?? [];
    expect(options).toMatchObject({ requireAuthentication: true });
    mockStore.getItemAsync.mockImplementation(async asked => (asked === key ? `${value}` : null));
    await biometrics.authenticate(prompt);
  }
  mockStore.getItemAsync.mockResolvedValue(null);
  await expect(biometrics.authenticate(prompt)).rejects.toMatchObject({ name: "PermissionLost" });
});

it.each(["android", "ios"] as const)("%s: a prompt that has only a title shows it", async os => {
  changeSettings({ os });
  mockStore.getItemAsync.mockResolvedValue("permitted");
  await biometrics.authenticate({ title: "Title", cancelLabel: "Cancel" });
  expect(mockStore.getItemAsync.mock.lastCall?.[1]).toMatchObject({
    authenticationPrompt: "Title"
  });
});

it.each([
  ["android", "Could not Authenticate the user: Lockout. Too many attempts", 3, "DeviceLocked"],
  ["android", "User canceled the authentication. Annulla", 3, "UserCancel"],
  ["ios", "User canceled the operation.", 3, "UserCancel"],
  ["ios", "Authentication failed. Provided passphrase/PIN is incorrect", 3, "AuthenticationFailed"],
  ["ios", "Authentication failed. Provided passphrase/PIN is incorrect", 1, "DeviceLocked"]
] as const)("%s: %s (level %i) is told as %s", async (os, message, level, name) => {
  changeSettings({ os });
  Object.assign(mockSensor, { level });
  mockStore.getItemAsync.mockRejectedValue(new Error(message));
  await expect(biometrics.authenticate(prompt)).rejects.toMatchObject({ name });
});
