import { configureStore, Tuple } from "@reduxjs/toolkit";
import { createPersistor } from "@/app/root/persistor";
import { rootReducer } from "@/app/root/reducer";
import { atBankPersistConfig, selectPaymentsAtBank } from "./atBank";

it("an update forgets nobody who is at their bank, nor what they were told", async () => {
  const payment = (id: string) =>
    `"transactionId":"${id}","url":"https://bank.example/${id}","rptId":"77777777777302000000000000012","total":1320,"takenAt":1798200000000`;
  const text = `{"payments":[
    {${payment("open")},"citizen":"RSSMRA80A41H501Y"},
    {${payment("left")},"citizen":"RSSMRA80A41H501Y","isLeft":true},
    {${payment("linked")},"isLinked":true,"isConfirmed":false},
    {${payment("confirmed")},"isLeft":false,"isLinked":true,"isConfirmed":true}
  ],"_persist":{"version":-1,"rehydrated":true}}`;
  await atBankPersistConfig.storage.setItem("persist:paymentAtBank", text);
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  await createPersistor(store, [atBankPersistConfig]).restored;
  const kept = (transactionId: string) => ({
    transactionId,
    url: `https://bank.example/${transactionId}`,
    rptId: "77777777777302000000000000012",
    total: 1320,
    takenAt: 1798200000000,
    // how it stands is asked at the start
    phase: "open"
  });
  expect(selectPaymentsAtBank(store.getState())).toEqual([
    kept("open"),
    { ...kept("left"), told: "24" },
    { ...kept("linked"), pageEnd: "17", told: "17" },
    { ...kept("confirmed"), pageEnd: "0", told: "17" }
  ]);
});
