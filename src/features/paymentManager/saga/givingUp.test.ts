import { mariaRossi } from "@/../backends/data/citizens";
import { startBackend } from "@/../backends/testing";
import { signedIn } from "@/../tests/signedIn";
import type { RptId } from "@/core/codecs/paymentNotice";
import { createPaymentManagerClient } from "@/features/paymentManager/api/client";
import { createSessionManager } from "@/features/paymentManager/api/sessionManager";
import { paymentIdPolling, paymentVerifica } from "@/features/paymentManager/store/paymentsActions";
import { sessionExpired } from "@/session/store/authenticationActions";
import { paymentsDeleteUncompletedSaga } from "./givingUp";

it("a worker that begins again deletes no payment that the citizen is about to confirm", async () => {
  const backend = await startBackend();
  const session = await signedIn(backend, function* () {});
  const client = createPaymentManagerClient(`${backend.url}/payment-manager`);
  const manager = createSessionManager(async () => "token");
  backend.paymentManager.state.tokens.set("token", { fiscalCode: mariaRossi, callsLeft: 1 });
  const cleanUp = async () => {
    await session.run(paymentsDeleteUncompletedSaga, { client, manager }).toPromise();
    return backend.requests("/payment-manager/*").map(({ path }) => path.split("/")[4]);
  };
  const rptId = { organizationFiscalCode: "90000000019" } as RptId; // only kept
  session.store.dispatch(
    paymentVerifica.request({ rptId, startOrigin: "message", lookUpId: undefined })
  );
  session.store.dispatch(paymentIdPolling.success("payment"));
  expect(await cleanUp()).toEqual([]);

  // nobody is about to any more
  session.store.dispatch(sessionExpired());
  expect(await cleanUp()).toEqual(["payment"]);
  session.end();
  await backend.close();
});
