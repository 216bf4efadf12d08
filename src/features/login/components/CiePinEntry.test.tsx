import { screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { CiePinEntry } from "./CiePinEntry";

const nothing = () => undefined;

it("offers a screen reader to delete a digit of the PIN, and doesn't name it", () => {
  openScreen({
    [ROUTES.CIE_PIN_SCREEN]: () => <CiePinEntry pin="7" onPinChange={nothing} onHelp={nothing} />
  });
  expect(screen.getByTestId("cie-pin").props.accessibilityActions).toEqual([
    { name: "delete", label: "Cancella l’ultima cifra" }
  ]);
});
