import { generateKeyPairSync } from "node:crypto";
import { SignJWT } from "jose";
import { jwkOf } from "@/../backends/lib/tokens";
import { verifyTrustChain } from "./chain";
import type { TrustAnchorEntityConfiguration } from "./shapes";

const NOW = Math.floor(Date.now() / 1000);

const entityOf = (name: string) => {
  const { publicKey, privateKey } = generateKeyPairSync("ec", { namedCurve: "P-256" });
  return { id: `https://${name}`, privateKey, key: { ...jwkOf(publicKey), kid: name } };
};
type Entity = ReturnType<typeof entityOf>;

const leaf = entityOf("leaf.example.com");
const neighbour = entityOf("neighbour.example.com");
const registry = entityOf("registry.org");
const region = entityOf("region.org");
const anchor = entityOf("anchor.org");
const impostor = entityOf("registry.org");

const sign = (signer: Entity, claims: object) =>
  new SignJWT({ iat: NOW, exp: NOW + 600, ...claims })
    .setProtectedHeader({ alg: "ES256", typ: "entity-statement+jwt", kid: signer.key.kid })
    .sign(signer.privateKey);

const configuration = (of: Entity, more: object = {}, signer = of) =>
  sign(signer, {
    iss: of.id,
    sub: of.id,
    jwks: { keys: [signer.key] },
    metadata: { federation_entity: {}, wallet_relying_party: { jwks: { keys: [] } } },
    ...more
  });
const statement = (from: Entity, about: Entity, more: object = {}, signer = from) =>
  sign(signer, {
    iss: from.id,
    sub: about.id,
    jwks: { keys: [about.key] },
    trust_marks: [],
    ...more
  });

const validate = async (
  chain: ReadonlyArray<Promise<string>>,
  options: Parameters<typeof verifyTrustChain>[2] = { renewOnFail: false }
) => {
  const { id, key } = anchor;
  const anchorConfiguration = { payload: { iss: id, sub: id, jwks: { keys: [key] } } };
  return verifyTrustChain(
    anchorConfiguration as unknown as TrustAnchorEntityConfiguration,
    await Promise.all(chain),
    options
  );
};

const limits = (constraints: object) => ({ constraints });
const below = (more: object = {}) => [
  configuration(leaf),
  statement(region, leaf),
  statement(registry, region),
  statement(anchor, registry, more)
];

it.each<[string, () => ReadonlyArray<Promise<string>>]>([
  [
    "leaf, intermediate, anchor",
    () => [configuration(leaf), statement(registry, leaf), statement(anchor, registry)]
  ],
  [
    "closed by the anchor's own configuration",
    () => [configuration(leaf), statement(anchor, leaf), configuration(anchor)]
  ],
  ["as long as is allowed", () => below(limits({ max_path_length: 2 }))],
  [
    "permitted names",
    () =>
      below(
        limits({
          naming_constraints: { permitted: [".example.com", "region.org", "registry.org"] }
        })
      )
  ],
  ["permitted kinds", () => below(limits({ allowed_entity_types: ["wallet_relying_party"] }))]
])("holds: %s", async (_, chain) => {
  expect((await validate(chain()))[0]?.payload.sub).toBe(leaf.id);
});

it.each<[string, () => ReadonlyArray<Promise<string>>]>([
  [
    "is about another",
    () => [
      configuration(neighbour, {}, leaf),
      statement(registry, leaf),
      statement(anchor, registry)
    ]
  ],
  [
    "#0 is about another",
    () => [
      configuration(leaf, { sub: neighbour.id }),
      statement(registry, leaf),
      statement(anchor, registry)
    ]
  ],
  [
    "EXPIRED",
    () => [
      configuration(leaf),
      statement(registry, leaf, { exp: NOW - 61 }),
      statement(anchor, registry)
    ]
  ],
  [
    "SIGNATURE",
    () => [
      configuration(leaf),
      statement(registry, leaf, {}, impostor),
      statement(anchor, registry)
    ]
  ],
  ["trust anchor", () => [configuration(leaf), statement(registry, leaf)]],
  ["allows no", () => below(limits({ max_path_length: 1 }))],
  [
    "#1 allows no",
    () => [
      configuration(leaf),
      statement(region, leaf, limits({ naming_constraints: { excluded: ["leaf.example.com"] } })),
      statement(anchor, region)
    ]
  ],
  ["allows no", () => below(limits({ naming_constraints: { excluded: ["leaf.example.com"] } }))],
  ["allows no", () => below(limits({ naming_constraints: { permitted: ["example.com"] } }))],
  ["allows no", () => below(limits({ allowed_entity_types: ["wallet_provider"] }))],
  [
    "Invalid kid",
    () => [
      configuration(leaf),
      statement(region, leaf),
      statement(anchor, region, { jwks: { keys: [registry.key] } })
    ]
  ],
  ["Cannot verify empty trust chain", () => []],
  ["Cannot select kid: empty token", () => [Promise.resolve("")]],
  ["Cannot select keys: empty nextToken", () => [configuration(leaf), Promise.resolve("")]]
])("is refused: %s", async (reason, chain) => {
  await expect(validate(chain())).rejects.toThrow(reason);
});

it("an old chain is fetched anew, once; what doesn't hold then is refused", async () => {
  const old = { exp: NOW - 3600 };
  const asked: Array<string> = [];
  const answers = new Map([
    [`${leaf.id}/.well-known/openid-federation`, await configuration(leaf)],
    [`${anchor.id}/fetch?sub=${encodeURIComponent(leaf.id)}`, await statement(anchor, leaf)]
  ]);
  const appFetch = async (url: string) => {
    asked.push(url);
    return new Response(answers.get(url), { status: answers.has(url) ? 200 : 404 });
  };
  const chain = [configuration(leaf, old), statement(anchor, leaf, old)];
  await expect(validate(chain, { appFetch })).resolves.toHaveLength(2);
  expect(asked.sort()).toEqual([...answers.keys()].sort());

  // a member that signs in its neighbour's name finds true statements about itself
  const forged = [configuration(neighbour, {}, leaf), statement(anchor, leaf)];
  answers.set(`${neighbour.id}/.well-known/openid-federation`, await forged[0]!);
  await expect(validate(forged, { appFetch })).rejects.toThrow("is about another");
});
