import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { DorvanCredentialClaim } from "./DorvanCredentialClaim";

const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
const show = (value: unknown, props: object = {}, id = "claim") => {
  render(
    <Provider store={store}>
      <NavigationContainer>
        <BottomSheetModalProvider>
          <DorvanCredentialClaim claim={{ id, label: "Label", value }} isPreview {...props} />
        </BottomSheetModalProvider>
      </NavigationContainer>
    </Provider>
  );
  return {
    texts: screen.queryAllByText(/./).map(({ props: { children } }) => children),
    spoken: screen.queryAllByRole("group").map(({ props }) => props.accessibilityLabel)
  };
};

const evidence = {
  type: "vouch",
  record: {
    type: "record",
    source: { organization_name: "Ministero", organization_id: "m", country_code: "IT" }
  }
};
const privilege = (driving_privilege: string) => ({
  driving_privilege,
  issue_date: "2020-01-31",
  expiry_date: "2030-01-31",
  restrictions_conditions: null
});
const licence = JSON.stringify([privilege("AM"), privilege("B")]);
const picture = "data:image/png;base64,AAAA";

it.each([
  ["a place", { country: "IT", locality: "Roma" }, ["Label", "Roma (IT)"], ["Label Roma (IT)"]],
  ["a day", "2025-03-01", ["Label", "01/03/2025"], ["Label 01/03/2025"]],
  ["a picture", picture, ["Label"], ["Label"]],
  ["categories", licence, ["Label", "AM", "Label", "B"], ["Label AM", "Label B"]],
  [
    "a fiscal code",
    "TINIT-RSSMRA85D52H501P",
    ["Label", "RSSMRA85D52H501P"],
    ["Label RSSMRA85D52H501P"]
  ],
  ["a yes", true, ["Label", "Sì"], ["Label: Sì"]],
  ["an address", "https://a.it", ["Label", "https://a.it"], ["Label https://a.it"]],
  [
    "a long text",
    "x".repeat(200),
    ["Label", `${"x".repeat(125)}...`],
    [`Label ${"x".repeat(125)}...`]
  ],
  [
    "an unknown kind",
    { other: 1 },
    ["Label", "Attributo non riconosciuto"],
    ["Label Attributo non riconosciuto"]
  ],
  ["nothing", "", [], []],
  ["no evidence", [], [], []]
])("%s", (_, value, texts, spoken) => {
  expect(show(value)).toEqual({ texts, spoken });
});

it("what is hidden only says that it is there", () => {
  const row = { texts: ["Label", "******"], spoken: ["Label Nascosto"] };
  const values = [
    picture,
    licence,
    [evidence],
    false,
    "2025-03-01",
    "data:application/pdf;base64,AA"
  ];
  expect(values.map(value => show(value, { hidden: true }))).toEqual(values.map(() => row));
  expect(show("", { hidden: true }).texts).toEqual([]);
});

it.each([
  ["expiry_date", false, "expiring", "In scadenza"],
  ["expiry_date", false, "expired", "Non valida"],
  ["expiry_date", false, "pending", undefined],
  ["expiry_date", true, "expiring", undefined],
  ["birth_date", false, "expiring", undefined]
])(
  "%s (preview: %s) of a document that is %s has the badge %s",
  (id, isPreview, credentialStatus, badge) => {
    const { texts } = show("2030-01-31", { isPreview, credentialStatus }, id);
    expect(texts.slice(2)).toEqual(badge ? [badge] : []);
  }
);
