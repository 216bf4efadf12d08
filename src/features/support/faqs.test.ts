import { I18n } from "@/i18n/engine";
import { getContextualHelpData, getFAQsFromCategories } from "./faqs";

it("asks each question once, in the order of the subjects; an unknown subject has none", () => {
  expect(
    getFAQsFromCategories(["unlock", "toString", "onboarding_pin"]).map(({ title }) => title)
  ).toEqual([I18n.t("faq.17.title"), I18n.t("faq.18.title"), I18n.t("faq.19.title")]);
});

it("prefers what the backends say of a screen, and keeps its own questions if they have none", () => {
  const own = { title: "Own", content: "text", faqs: [{ title: "Q", content: "A" }] };
  const remote = { route_name: "MESSAGES_HOME", title: "Remote", content: "newer" };
  expect(getContextualHelpData(undefined, own)).toBe(own);
  expect(getContextualHelpData(remote, own)).toEqual({
    title: "Remote",
    content: "newer",
    faqs: own.faqs
  });
  expect(getContextualHelpData({ ...remote, faqs: [{ title: "R", body: "B" }] }, own).faqs).toEqual(
    [{ title: "R", content: "B" }]
  );
});
