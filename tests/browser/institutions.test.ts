/** Finding a public body and what it offers, while answers come late. */
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Servizi");
  await phone.finds("button", "Agenzia Nazionale dei Tributi");
  await phone.tap(/^Cerca$/);
});
afterEach(() => phone.close());

const field = "Cerca un ente";
/** the screens below stay in the page */
const shown = (text: RegExp) => phone.page.getByText(text).filter({ visible: true }).count();
const hold = (path: string) => holdAnswer(phone.backend.control, { path, times: 1 });

it("shows an institution's own services after another one was left before they came", async () => {
  const path = "/api/v2/institutions";
  phone.backend.control.addFault({ path, kind: "status", status: 500, times: 1 });
  await phone.type(field, "valsole");
  await phone.tap("Riprova");
  await phone.finds("button", "Regione Valsole");
  const services = "/api/v2/institutions/*/services";
  const [answerFirst, answerSecond] = [hold(services), hold(services)];
  const asked = phone.page.waitForRequest(/regione-valsole\/services/);
  await phone.tap("Regione Valsole");
  const first = await asked;
  await phone.gesture("goBack");
  await phone.tap("Acque di Valsole");
  answerFirst();
  await first.response();
  answerSecond();

  await phone.finds("heading", "Acque di Valsole S.p.A.");
  await phone.sees("1 servizio disponibile");
  expect(await shown(/Fascicolo sanitario|Bollo auto/)).toBe(0);
});

it("finds what was typed last, whichever answer comes first", async () => {
  const answer = hold("/api/v2/institutions");
  await phone.type(field, "   ");
  await phone.sees(I18n.t("services.search.emptyState.invalidQuery.title"));
  await phone.type(field, "");
  const asked = phone.page.waitForRequest(/search=com(&|$)/);
  await (await phone.finds("searchbox", field)).pressSequentially("com");
  const first = await asked;
  await phone.type(field, "borgolago");
  const found = await phone.finds("button", "Comune di Borgolago");
  // nobody waits for it any more
  answer();
  await first.response();
  await phone.page.evaluate(() => new Promise(requestAnimationFrame));
  expect(await shown(/^Comune di/)).toBe(1);

  const requests = phone.backend.control.requests("/api/v2/institutions");
  expect(requests.filter(({ query }) => query.includes("search="))).toHaveLength(2);
  await found.click();
  await phone.finds("heading", "Comune di Borgolago");
});

it("asks once for a page that fails, and again when the citizen comes back to the end", async () => {
  const { control } = phone.backend;
  await phone.type(field, "previdenza");
  await phone.tap("Istituto Nazionale della Previdenza");
  await phone.finds("button", "Estratto conto contributivo");
  const path = "/api/v2/institutions/*/services";
  control.addFault({ path, kind: "status", status: 500 });
  // the list takes no scrolling before it has slid in
  await phone.page.getByText("Annulla").waitFor({ state: "hidden" });
  const list = "institution_services";
  await phone.scrollUntil(list, phone.sees(/problema temporaneo/));
  control.clearFaults();
  await phone.page.getByTestId(list).evaluate(element => {
    element.scrollTop = 0;
    return new Promise(requestAnimationFrame);
  });
  await phone.scrollUntil(list, phone.finds("button", "Congedo parentale - Sede Est"));
  const second = control.requests(path).filter(({ query }) => query.includes("offset=20"));
  expect(second).toHaveLength(2);
});
