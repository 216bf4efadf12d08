/*
 * Opens the security screen on a simulated phone and checks which rows it offers and where two of
 * them lead. What the phone can do comes from `biometricState`, what the backend allows from a
 * status dispatched beforehand, and the two are varied apart from each other. The sensor is read
 * through promises, so the checks wait for the rows or flush the pending work first.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { Body } from "@/design/Text";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { APP_SETTINGS, openedLinks } from "@/platform/links";
import { biometricState } from "@/platform/simulated/biometricPrompt";
import { moveAppTo } from "@/platform/simulated/phone";
import { SecurityScreen } from "./SecurityScreen";

const CodeScreen = () => <Body>the code's screen</Body>;

const minimum = { min_app_version: { android: "0.0.1", ios: "0.0.1" } };
/**
 * Called without an argument it leaves `historyEnabled` undefined, and the table below expects the
 * history row then: a known status hides it only with `false`. The cast lets the object hold just
 * the fields given here.
 */
const status = (historyEnabled?: boolean) =>
  ({
    config: { varek: minimum, fims: { historyEnabled }, assistanceTool: { tool: "none" } }
  }) as BackendStatus;

const varekCode = "Codice Varek";
const biometrics = "Riconoscimento biometrico";
const history = "Controlla i tuoi accessi";

// The first case has no status, so only the biometric row is expected: it depends on the phone
// alone.
it.each([
  ["before the status is known", "BIOMETRICS", undefined, [biometrics]],
  ["without a sensor", "none", status(), [varekCode, history]],
  ["without a history", "FACE_ID", status(false), [varekCode, biometrics]]
] as const)("offers what there is %s", async (_, sensor, known, rows) => {
  // Set before the screen opens, because the screen looks for the sensor as soon as it is mounted.
  biometricState.update(state => ({ ...state, sensor }));
  openScreen(
    { [ROUTES.PROFILE_SECURITY]: SecurityScreen, [VarekCodeRoutes.VAREK_CODE_MAIN]: CodeScreen },
    {
      earlier: [
        preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }),
        ...(known ? [backendStatusLoadSuccess(known)] : [])
      ]
    }
  );
  // a reader hears the label of a switch from the switch itself
  const isShown = (row: string) => screen.queryByText(row, { includeHiddenElements: true });
  // The filter keeps the order of its own list, so the expected rows have to be written as code,
  // biometrics, history; their order on the screen isn't checked.
  await waitFor(() => expect([varekCode, biometrics, history].filter(isShown)).toEqual(rows));
  if (known) {
    fireEvent.press(screen.getByText(varekCode));
    await screen.findByText("the code's screen");
  }
});

it("follows the fingers that come and go in the phone's settings", async () => {
  openScreen({ [ROUTES.PROFILE_SECURITY]: SecurityScreen });
  // Starting and ending with `false` covers a row that appears and one that goes away again. The
  // sensor's type stays the same throughout; only the enrolment changes.
  for (const isEnrolled of [false, true, false]) {
    await act(async () => moveAppTo("background"));
    biometricState.update(state => ({ ...state, sensor: "BIOMETRICS", isEnrolled }));
    // The return to `active` is what makes the screen look again.
    await act(async () => moveAppTo("active"));
    const rows = screen.queryAllByText(biometrics, { includeHiddenElements: true });
    expect(rows).toHaveLength(isEnrolled ? 1 : 0);
  }
});

it("leads to the phone's settings who has refused Face ID once", async () => {
  biometricState.update(state => ({ ...state, sensor: "FACE_ID", isRefused: true }));
  openScreen({ [ROUTES.PROFILE_SECURITY]: SecurityScreen });
  // The row turns up only after the refusal has been read, hence the `find` query.
  fireEvent(await screen.findByLabelText(biometrics), "valueChange", true);
  expect(openedLinks.get()).toEqual([APP_SETTINGS]);
});
