import { I18n } from "@/i18n/engine";
import { getContextualHelpData, getFAQsFromCategories, recoveryPagesOf } from "./faqs";

it("asks each question once, in the order of the subjects; an unknown subject has none", () => {
  expect(
    getFAQsFromCategories(["unlock", "toString", "onboarding_pin"]).map(({ title }) => title)
  ).toEqual([I18n.t("faq.17.title"), I18n.t("faq.18.title"), I18n.t("faq.19.title")]);
});

it("leads who has forgotten their credentials to their provider's page, as far as it is known", () => {
  const providers = [
    { id: "posteid", name: "Poste ID", logo: "" },
    { id: "timid", name: "TIM id", logo: "" }
  ];
  const desk = { description: "", phone: "", web_site: "", recover_password: "https://a.example" };
  const answer = (recoveryPages: string) =>
    getFAQsFromCategories(["authentication_IPD_selection"], { recoveryPages }).at(-1)?.content;
  expect(answer(recoveryPagesOf(providers, { posteid: desk }))).toContain(
    "istruzioni:\n\n- [Poste ID](https://a.example)\n\nPoi"
  );
  expect(answer(recoveryPagesOf(providers))).toContain("istruzioni.\n\nPoi");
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
