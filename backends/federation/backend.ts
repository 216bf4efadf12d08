/** A small federation: an anchor vouches for a registry, and the registry for its members. */
import { type Context, Hono } from "hono";
import type { Ground } from "../ground";
import {
  answerEntityConfiguration,
  answerStatement,
  statementType
} from "../lib/entityConfiguration";
import { originOf, problem } from "../lib/http";
import { choice, type PanelSection } from "../lib/panel";
import { createSigningKey, now, type ServerKey, signToken } from "../lib/tokens";

const prefix = "/dorvan/federation";

/** By the last part of their address, each with who vouches for it. */
const superiors = {
  anchor: undefined,
  registry: "anchor",
  member: "registry",
  neighbour: "registry",
  // one registry more than the anchor allows
  branch: "registry",
  remote: "branch"
} as const;
type Name = keyof typeof superiors;

const names = Object.keys(superiors) as ReadonlyArray<Name>; // the keys of a constant

/** In seconds, as texts. */
const lifetimes = {
  "60": "Statements hold for a minute",
  "86400": "Statements hold for a day",
  "-3600": "Statements have expired"
};

export const federation = ({ remember }: Ground) => {
  const own = remember(() => ({
    /** of all that is signed from now on */
    lifetime: "86400" as keyof typeof lifetimes
  }));
  const keys = Object.fromEntries(names.map(name => [name, createSigningKey()])) as Readonly<
    Record<Name, ServerKey>
  >;
  const idOf = (c: Context, name: Name) => `${originOf(c)}${prefix}/${name}`;

  const entity = (name: Name) => {
    const superior = superiors[name];
    return new Hono()
      .get("/.well-known/openid-federation", c =>
        answerEntityConfiguration(c, {
          id: idOf(c, name),
          key: keys[name],
          metadata: {
            federation_entity: {
              organization_name: `The ${name}`,
              federation_fetch_endpoint: `${idOf(c, name)}/fetch`
            }
          },
          superiors: superior && [idOf(c, superior)],
          lifetime: Number(own.lifetime)
        })
      )
      .get("/fetch", async c => {
        const subject = names.find(
          candidate => superiors[candidate] === name && idOf(c, candidate) === c.req.query("sub")
        );
        if (subject === undefined) {
          return problem(c, 404, "Not Found", { detail: "There is no such member" });
        }
        const statement = {
          iss: idOf(c, name),
          sub: idOf(c, subject),
          iat: now(),
          exp: now() + Number(own.lifetime),
          jwks: { keys: [keys[subject].publicKey] },
          trust_marks: [],
          constraints: name === "anchor" ? { max_path_length: 1 } : undefined
        };
        return answerStatement(c, await signToken(keys[name], { typ: statementType }, statement));
      });
  };

  const routes = new Hono();
  for (const name of names) {
    routes.route(`/${name}`, entity(name));
  }
  const panel = (): PanelSection => ({
    title: "Federation",
    controls: [
      choice("Its statements hold", own.lifetime, lifetimes, lifetime => {
        own.lifetime = lifetime;
      })
    ]
  });
  return { prefix, state: own, keys, routes, panel };
};
