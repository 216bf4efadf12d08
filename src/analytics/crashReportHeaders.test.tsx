/** The real service's library, as phones run it. */
jest.mock("./startSettled", () => ({ startSettled: async () => undefined }));

class Request {
  static readonly told: Array<string> = [];
  open() {}
  send() {}
  addEventListener() {}
  setRequestHeader(name: string) {
    Request.told.push(name);
  }
}

it("no request tells its host which screen is open", async () => {
  globalThis.ZELVO_CONFIG = { SENTRY_DSN: "https://key@reports.example/1" };
  Object.assign(globalThis, { XMLHttpRequest: Request });
  await require("./crashReports").startCrashReports();
  const request = new XMLHttpRequest();
  request.open("GET", "https://bank.example/");
  request.setRequestHeader("Accept", "*/*");
  request.send();
  expect(Request.told).toEqual(["Accept"]);
});
