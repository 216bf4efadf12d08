/** Where a developer tries whether a phone signs its requests well. */
import { Hono } from "hono";
import { SignMessageResponse } from "@/features/developer/api/signing";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { choice } from "../lib/panel";
import { checkSignature } from "../lib/signature";

const answers = {
  checked: "As the signature deserves",
  silent: "Accepted without a word",
  refused: "Refused (400)",
  unauthorized: "Not authorised (401)",
  missing: "Not found (404)",
  broken: "Broken (500)"
};

const problems = {
  refused: [400, "Bad Request"],
  unauthorized: [401, "Unauthorized"],
  missing: [404, "Not Found"],
  broken: [500, "Internal Server Error"]
} as const;

const reasons = {
  missing: "The request isn't signed",
  unknownKey: "The key isn't the session's"
};

export const signatureCheck = ({ state, remember }: Ground) => {
  const own = remember(() => ({ answer: "checked" as keyof typeof answers }));

  const routes = new Hono<Signed>().post("/sign", signedIn(state), async c => {
    const refuse = (kind: keyof typeof problems, detail: string) => {
      const [status, title] = problems[kind];
      return problem(c, status, title, { detail });
    };
    if (own.answer === "silent") {
      return answer(c, SignMessageResponse, {});
    }
    if (own.answer !== "checked") {
      return refuse(own.answer, "This answer was ordered");
    }
    const { key } = c.get("session");
    const check = await checkSignature(c, id => (id === key?.thumbprint ? key : undefined));
    if (check.kind !== "valid") {
      return refuse("refused", check.kind === "invalid" ? check.reason : reasons[check.kind]);
    }
    if (typeof (await jsonBody(c))?.message !== "string") {
      return refuse("refused", "Expected a message");
    }
    const covered = check.signatures.flatMap(signature => signature.covered);
    return answer(c, SignMessageResponse, {
      response: `The signature covers ${covered.length} headers: ${covered.join(", ")}`
    });
  });
  return {
    prefix: "/first-lollipop",
    state: own,
    routes,
    panel: () => ({
      title: "Check of signed requests",
      controls: [
        choice("Answer", own.answer, answers, chosen => {
          own.answer = chosen;
        })
      ]
    })
  };
};
