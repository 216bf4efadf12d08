/** Every unlock after a while away renews the session. What was under way goes on. */
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
});
afterEach(() => phone.close());

it("loads, downloads and moves to the archive outlast the renewed session, each asked for once", async () => {
  const { control } = phone.backend;
  const answerLate = (...paths: ReadonlyArray<string>) =>
    control.addFault(
      ...paths.map(path => ({
        path,
        kind: "slow" as const,
        delayMs: 4000,
        afterWork: true,
        times: 1
      }))
    );
  let clockOffset = 0;
  const leaveAndUnlock = async () => {
    clockOffset += 31_000;
    await phone.gesture("moveAppTo", "background");
    await phone.gesture("changeSettings", { clockOffset });
    await phone.gesture("openApp");
    await phone.unlock();
  };
  await phone.settled();
  const since = control.requests("*").length;

  answerLate("/api/v1/messages", "*/message-status");
  await (await phone.finds("button", /TARI/)).click({ delay: 600 });
  await phone.tap(/^Archivia$/);
  await phone.tap("Archiviati");
  await leaveAndUnlock();
  await phone.sees("Operazione riuscita!");
  await phone.finds("button", /TARI/);
  await phone.tap(/^Ricevuti$/);

  await phone.tap(/I certificati che hai chiesto/);
  answerLate("*/attachments/*");
  await phone.tap("Certificato di residenza.pdf");
  await leaveAndUnlock();
  await phone.page.getByLabel("Anteprima del documento PDF").waitFor();

  const asked = control.requests("*").slice(since);
  const count = (path: RegExp, method = "GET") =>
    asked.filter(request => request.method === method && path.test(request.path + request.query))
      .length;
  expect({
    lists: count(/^\/api\/v1\/messages\?.*archived=true/),
    moves: count(/\/message-status$/, "PUT"),
    documents: count(/\/attachments\//),
    renewals: count(/\/fast-login$/, "POST")
  }).toEqual({ lists: 1, moves: 2, documents: 1, renewals: 2 });
});
