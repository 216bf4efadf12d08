/** Issues the documents of the wallet: one issuer for identities, one for whatever follows from them. */
import { Hono } from "hono";
import type { Ground } from "../ground";
import { answerEntityConfiguration } from "../lib/entityConfiguration";
import { originOf } from "../lib/http";
import { emblem, toPng } from "../lib/logos";
import { choice, type PanelSection } from "../lib/panel";
import { ticketLifetime } from "../lib/tickets";
import { Refusal } from "../lib/tokens";
import { metadataOf } from "./configuration";
import { issuerName } from "./documents";
import { identificationRoutes } from "./identification";
import { issuanceRoutes } from "./issuance";
import { documentKey, identityKey, requestKey } from "./keys";
import { presentationRoutes } from "./presentation";
import { readRequest } from "./requests";
import {
  courses,
  createIssuerState,
  flaws,
  type Issuer,
  presentationCourses,
  statusAnswers
} from "./state";
import { statusRoutes } from "./status";

const createIssuer = (ground: Ground, issuer: Issuer, title: string) => {
  const own = ground.remember(createIssuerState);
  const { prefix, requestKey: presentationKey } = issuer;
  const routes = new Hono()
    .get("/.well-known/openid-federation", c => {
      const id = originOf(c) + prefix;
      return answerEntityConfiguration(c, {
        id,
        key: issuer.key,
        metadata: metadataOf(issuer, own, id)
      });
    })
    .get("/logo.png", async c =>
      c.body(await toPng(emblem(issuer.name)), 200, { "content-type": "image/png" })
    )
    .post("/par", async c => {
      const authorization = await readRequest(c, issuer, own);
      if (own.course === "request") {
        throw new Refusal("request, as ordered");
      }
      const request_uri = own.requests.give(authorization, "urn:ietf:params:oauth:request_uri:");
      return c.json({ request_uri, expires_in: ticketLifetime }, 201);
    })
    .route(
      "/",
      presentationKey === undefined
        ? identificationRoutes(ground, issuer, own)
        : presentationRoutes(issuer, presentationKey, own)
    )
    .route("/", issuanceRoutes(ground, issuer, own))
    .route("/", statusRoutes(issuer, own));

  const panel = (): PanelSection => ({
    title,
    controls: [
      choice(
        "The issuance",
        own.course,
        presentationKey === undefined ? courses : presentationCourses,
        course => {
          own.course = course;
        }
      ),
      choice("The document", own.flaw, flaws, flaw => {
        own.flaw = flaw;
      }),
      ...(issuer.documents.includes("MDL")
        ? [
            choice(
              "Driving licences",
              own.format,
              { "vc+sd-jwt": "Licences as SD-JWT", "vc+mdoc-cbor": "Licences as mdoc" },
              format => {
                own.format = format;
              }
            )
          ]
        : []),
      choice("Its status, when asked", own.status, statusAnswers, status => {
        own.status = status;
      })
    ]
  });
  return { prefix, state: own, routes, panel };
};

export const identityIssuer = (ground: Ground) =>
  createIssuer(
    ground,
    {
      name: issuerName,
      prefix: "/dorvan/identity-provider",
      documents: ["PersonIdentificationData"],
      key: identityKey
    },
    "Identity issuer"
  );

export const documentIssuer = (ground: Ground) =>
  createIssuer(
    ground,
    {
      name: issuerName,
      prefix: "/dorvan/attestation-provider",
      documents: ["MDL", "EuropeanDisabilityCard", "EuropeanHealthInsuranceCard"],
      key: documentKey,
      requestKey
    },
    "Document issuer"
  );
