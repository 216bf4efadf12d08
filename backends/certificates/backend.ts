/** Health certificates: the messages that carry their codes, and what stands behind each code. */
import { Hono } from "hono";
import { isRecord } from "@/core/collections";
import { Certificate } from "@/features/certificates/api/records";
import { tellingDrafts } from "../data/drafts";
import { pause } from "../faults";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { button } from "../lib/panel";
import { printedCode } from "../lib/printedCode";
import { type CaseName, cases, ministry } from "./cases";

const caseNames = Object.keys(cases) as ReadonlyArray<CaseName>; // the table has no other keys
const first = tellingDrafts.find(({ certificateCode }) => certificateCode !== undefined);

/** What a verifier reads: as long as a signed certificate is. */
export const qrText = (authCode: string) =>
  `HC1:${Buffer.from(`${authCode}/`.repeat(12)).toString("hex").toUpperCase()}`;

export const certificates = ({ control, remember, state }: Ground) => {
  const own = remember(() => ({
    count: 0,
    /** by code; what isn't named is valid */
    cases: {} as Record<string, CaseName>
  }));

  const deliver = (name: CaseName, fiscalCode?: string) => {
    own.count += 1;
    const certificateCode = `cert-${own.count}`;
    own.cases[certificateCode] = name;
    return control.deliver({ ...first, daysAgo: 0, isRead: false, certificateCode }, fiscalCode);
  };

  const routes = new Hono<Signed>().post(
    "/api/v1/eucovidcert/certificate",
    signedIn(state),
    async c => {
      const { accessData } = (await jsonBody(c)) ?? {};
      const code = isRecord(accessData) ? accessData.auth_code : undefined;
      if (
        typeof code !== "string" ||
        !isRecord(accessData) ||
        !Array.isArray(accessData.preferred_languages)
      ) {
        return problem(c, 400, "Bad Request", { detail: "Expected a code and languages" });
      }
      if (!c.get("citizen").messages.some(({ certificateCode }) => certificateCode === code)) {
        return c.body(null, 403);
      }
      const found = cases[own.cases[code] ?? "Valid, with details"];
      if ("delayMs" in found) {
        await pause(found.delayMs);
      }
      if (typeof found.answer === "number") {
        return problem(c, found.answer, "Refused");
      }
      const uvci = `URN:UVCI:01:IT:${code}`;
      if (found.answer !== "valid") {
        return answer(c, Certificate, { ...found.answer, uvci });
      }
      const { picture } = await printedCode(qrText(code), "QRCode");
      return answer(c, Certificate, {
        status: "valid",
        header_info: ministry,
        qr_code: { mime_type: "image/png", content: Buffer.from(picture).toString("base64") },
        uvci,
        info: found.info,
        detail: "detail" in found ? found.detail(c.get("citizen").profile) : undefined
      });
    }
  );

  const panel = () => ({
    title: "Health certificates",
    note: "Each sends a message whose certificate turns out so.",
    controls: caseNames.map(name =>
      button(name, () =>
        control.announce(deliver(name, control.lastCitizen()?.profile.fiscal_code))
      )
    )
  });
  return { state: own, deliver, routes, panel };
};
