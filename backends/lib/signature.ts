/** Whether a request is signed by the device key that its sender handed over at login. */
import type { Context, MiddlewareHandler } from "hono";
import { verifySignatures } from "@/core/signing/verify";
import type { DeviceKey } from "../state";
import type { Signed } from "./http";

export const checkSignature = async (
  c: Context,
  keyOf: (thumbprint: string) => DeviceKey | undefined,
  /** what was signed, where that isn't what arrives */
  { method = c.req.method, url = c.req.url } = {}
) =>
  verifySignatures(
    {
      method,
      url,
      header: name => c.req.header(name),
      body: await c.req.text()
    },
    thumbprint => keyOf(thumbprint)?.jwk
  );

/** Refuses what the device key of the session didn't sign. */
export const signedByDevice =
  ({ orUnsigned = false } = {}): MiddlewareHandler<Signed> =>
  async (c, next) => {
    const { key } = c.get("session");
    const { kind } = await checkSignature(c, id => (id === key?.thumbprint ? key : undefined));
    return kind === "valid" || (kind === "missing" && orUnsigned) ? next() : c.body(null, 403);
  };
