import { cleanBreadcrumb, cleanEvent } from "./crashReports";

const MESSAGE = "01HZX5T9V3K7M2Q8R4W6Y1B0CD";
const NOTICE = "00000000201302000000000000001";

it.each([
  ["https://idp.test/login?token=secret#end", "https://idp.test/login"],
  [
    `GET https://a.test/api/v1/messages/${MESSAGE}?public=1`,
    "GET https://a.test/api/v1/messages/*"
  ],
  [`/api/v1/payment-requests/${NOTICE}?test=false`, "/api/v1/payment-requests/*"],
  [`zelvoit://main/messages/${MESSAGE}/details`, "zelvoit://main/messages/*/details"],
  [`GET payment-requests/${NOTICE}`, "GET payment-requests/*"],
  ["/attachments/busta-paga-maria-rossi", "/attachments/*"],
  ["Mozilla/5.0 (Linux), 3/4 and/or", "Mozilla/5.0 (Linux), 3/4 and/or"]
])("of %s a report keeps %s", (text, told) => {
  const stacktrace = { frames: [{ filename: "https://a.test/_expo/index-01ab.js" }] };
  const report = {
    message: text,
    exception: { values: [{ type: "Error", value: text, stacktrace }] },
    request: { url: text },
    breadcrumbs: [{ category: "fetch", data: { url: text } }],
    contexts: {
      trace: { data: { url: text, "http.query": "?a=b" } },
      device: { id: "a1b2", model: "phone" }
    },
    spans: [{ description: text, data: { "http.url": text, n: 1 }, start_timestamp: 1 }]
  };
  expect(cleanEvent({ ...report, user: { id: "1" } })).toEqual({
    message: told,
    exception: { values: [{ type: "Error", value: told, stacktrace }] },
    request: { url: told },
    breadcrumbs: [{ category: "fetch", data: { url: told } }],
    contexts: { trace: { data: { url: told } }, device: { model: "phone" } },
    spans: [{ description: told, data: { "http.url": told, n: 1 }, start_timestamp: 1 }]
  });
  const crumb = (address: string) => ({ category: "navigation", data: { from: "/", to: address } });
  expect(cleanBreadcrumb(crumb(text))).toEqual(crumb(told));
});

it("tells neither what a pressed row says, nor what the console holds", () => {
  const press = 'div[aria-label="Codice fiscale; RSSMRA85D52H501P"]';
  expect(cleanBreadcrumb({ category: "ui.click", message: press })).toBeNull();
  expect(cleanBreadcrumb({ category: "console", message: "Value for persist:root" })).toBeNull();
});
