import { buildEventProperties, getFlowType, numberToYesNoOnThreshold } from "./properties";
import { getNotificationPreferenceConfiguration } from "./propertyValues";

it("lets a custom property win over a classifying one", () => {
  expect(buildEventProperties("UX", "action", { flow: "own", mode: "AUTO" }, "onBoarding")).toEqual(
    {
      event_category: "UX",
      event_type: "action",
      flow: "own",
      mode: "AUTO"
    }
  );
});

it.each([
  [true, true, "firstOnboarding"],
  [false, true, "firstOnboarding"],
  [true, false, "onBoarding"],
  [false, undefined, "preferenze"]
])("names the flow of onboarding %s, first onboarding %s", (isOnboarding, isFirst, flow) => {
  expect(getFlowType(isOnboarding, isFirst)).toBe(flow);
});

it("says yes only above the threshold", () => {
  expect(
    [[0], [1], [3, 3]].map(([value = 0, limit]) => numberToYesNoOnThreshold(value, limit))
  ).toEqual(["no", "yes", "no"]);
});

it.each([
  [true, undefined, "not set"],
  [true, true, "complete"],
  [true, false, "reminder"],
  [false, true, "preview"],
  [false, false, "none"]
])("describes reminders %s with previews %s", (reminder, preview, configuration) => {
  expect(getNotificationPreferenceConfiguration(reminder, preview)).toBe(configuration);
});
