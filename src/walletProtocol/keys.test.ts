import { fixBase64EncodingOnKey, withEphemeralKey } from "./keys";
import type { CryptoContext } from "./types";

it("a lent key is gone after the task, even if that fails", async () => {
  let lent: CryptoContext | undefined;
  const task = withEphemeralKey(async context => {
    lent = context;
    throw new Error(`signed ${(await context.getSignature("text")).length}`);
  });
  await expect(task).rejects.toThrow("signed 88");
  await expect(lent?.getSignature("text")).rejects.toMatchObject({ code: "KEY_NOT_FOUND" });
});

it("the numbers of a key lose their padding, and nothing else changes", () => {
  const key = { kty: "EC", crv: "P-256", kid: "a=" } as const;
  expect(fixBase64EncodingOnKey({ ...key, x: "eA=", y: "eQ==", e: "" })).toStrictEqual({
    ...key,
    x: "eA",
    y: "eQ"
  });
});
