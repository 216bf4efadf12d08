import { cleanBreadcrumb, removeQueries, removeUserFromEvent } from "./crashReports";

it("tells neither whose phone it is, nor what an address or a pressed row carried", () => {
  expect(removeUserFromEvent({ message: "crash", user: { id: "1" } })).toEqual({
    message: "crash"
  });
  expect(
    removeQueries({
      url: "https://idp.test/done?token=secret",
      "http.query": "?token=secret",
      n: 1
    })
  ).toEqual({ url: "https://idp.test/done", n: 1 });
  const press = 'div[aria-label="Codice fiscale; RSSMRA85D52H501P"]';
  expect(cleanBreadcrumb({ category: "ui.click", message: press })).toBeNull();
  expect(cleanBreadcrumb({ category: "console", message: "Value for persist:root" })).toBeNull();
  expect(cleanBreadcrumb({ category: "fetch", data: { url: "https://a.test/b?c=d" } })).toEqual({
    category: "fetch",
    data: { url: "https://a.test/b" }
  });
});
