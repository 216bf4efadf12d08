import { removeQueries, removeUserFromEvent } from "./crashReports";

it("tells neither whose phone it is nor what an address carried", () => {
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
});
