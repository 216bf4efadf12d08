/** What an entity of the federation publishes about itself. */
import type { Context } from "hono";
import { now, type ServerKey, signToken } from "./tokens";

export const statementType = "entity-statement+jwt";

export interface Entity {
  /** also where the configuration stands: followed by "/.well-known/openid-federation" */
  id: string;
  key: ServerKey;
  /** by the entity's kinds; every one is a `federation_entity` too */
  metadata: Readonly<Record<string, object>> & { federation_entity: object };
  /** who vouches for it */
  superiors?: ReadonlyArray<string>;
  /** in seconds */
  lifetime?: number;
}

export const answerStatement = (c: Context, statement: string) =>
  c.body(statement, 200, { "content-type": `application/${statementType}` });

export const answerEntityConfiguration = async (
  c: Context,
  { id, key, metadata, superiors, lifetime = 86_400 }: Entity
) =>
  answerStatement(
    c,
    await signToken(
      key,
      { typ: statementType },
      {
        iss: id,
        sub: id,
        iat: now(),
        exp: now() + lifetime,
        authority_hints: superiors,
        metadata,
        jwks: { keys: [key.publicKey] }
      }
    )
  );
