/** How the phone's integrity service answers, on real phones and the simulated one alike. */
import { fromBase64, toBase64 } from "@/core/base64";
import { isRecord } from "@/core/collections";
import { os } from "@/platform/os";
import type { AppIntegrity, OS } from "@/platform/types";

/** The other system refuses with a record that is no error. */
export const onlyOn =
  <Values extends ReadonlyArray<unknown>, Answer>(
    system: OS,
    operation: (...values: Values) => Promise<Answer>
  ) =>
  (...values: Values): Promise<Answer> =>
    os.name === system
      ? operation(...values)
      : Promise.reject({ message: "PLATFORM_NOT_SUPPORTED", userInfo: {} });

export const notPrepared = (cause?: unknown) =>
  Object.assign(new Error("The integrity service isn't prepared", { cause }), {
    code: "NOT_PREPARED"
  });

const isBytes = (value: unknown): value is Uint8Array => ArrayBuffer.isView(value);

export const decodeAssertion: AppIntegrity["decodeAssertion"] = async assertion => {
  const { decode } = await import("cborg");
  const members: unknown = decode(fromBase64(assertion));
  if (!isRecord(members) || !isBytes(members.signature) || !isBytes(members.authenticatorData)) {
    throw new Error("The assertion lacks its signature or the data that it covers");
  }
  return {
    signature: toBase64(members.signature),
    authenticatorData: toBase64(members.authenticatorData)
  };
};
