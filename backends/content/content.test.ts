import { ContentClient } from "@/api/content/client";
import { BackendPublicClient, CdnBackendStatusClient } from "@/api/content/publicClients";
import { contentRepoUrl } from "@/app/config";
import { createServicesClient } from "@/features/services/api/client";
import { institutions } from "../data/catalogue";
import { type RunningBackend, startBackend } from "../testing";
import { abiList, idpList } from "./documents";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

const right = (value: unknown) => ({ _tag: "Right", right: { status: 200, value } });

test("the repository holds every document that the app reads", async () => {
  const client = ContentClient((url, init) =>
    fetch(url.replace(contentRepoUrl, `${backend.url}/content`), init)
  );
  const { getMunicipality, ...documents } = client;
  expect(await getMunicipality({ codiceCatastale: "H501" })).toMatchObject(
    right({ denominazione: "Roma", siglaProvincia: "RM" })
  );
  for (const read of Object.values(documents)) {
    expect(await read()).toMatchObject(right(expect.anything()));
  }
});

test("every body, bank and provider has a logo: a drawing for browsers, a picture for phones", async () => {
  const { data } = abiList(backend.url);
  const withLogo = institutions.filter(({ hasLogo }) => hasLogo !== false);
  const load = (address: string, accept = "*/*") => fetch(address, { headers: { accept } });
  for (const address of [
    ...data.slice(0, 14).map(({ logoUrl }) => logoUrl),
    ...withLogo.map(({ id }) => `${backend.url}/content/logos/organizations/${id}.png`),
    ...idpList(backend.url).items.map(({ logo }) => logo)
  ]) {
    const drawing = await (await load(address, "image/svg+xml")).text();
    expect({ address, drawing }).toEqual({ address, drawing: expect.stringMatching(/^<svg/) });
    // it would show in whatever font the browser has
    expect(drawing).not.toContain("<text");
  }
  const picture = Buffer.from(await (await load(data[0]?.logoUrl ?? "")).arrayBuffer());
  expect(picture.toString("latin1", 1, 4)).toBe("PNG");
});

describe("the status document", () => {
  const read = () => CdnBackendStatusClient(`${backend.url}/content`).getStatus({});

  test("tells whether the systems are up, and what was changed in it", async () => {
    expect(await read()).toMatchObject(
      right({ is_alive: true, config: { dod: { enabled: true } } })
    );
    backend.changeContent({ status: "notAlive", changes: { config: { dod: { enabled: false } } } });
    expect(await read()).toMatchObject(
      right({ is_alive: false, config: { dod: { enabled: false, merchants_v2: false } } })
    );
  });

  test("may warn of the payments", async () => {
    backend.changeContent({ paymentsAlert: "warning" });
    expect(await read()).toMatchObject(
      right({ sections: { payments: { is_visible: true, level: "warning" } } })
    );
  });

  test("can be one that the app refuses", async () => {
    backend.changeContent({ status: "invalid" });
    expect(await read()).toMatchObject({ _tag: "Left" });
  });
});

test("the catalogue is searched, paged, and told in detail", async () => {
  const token = await backend.signIn();
  const client = createServicesClient(backend.url, () => token);
  expect(await client.findInstitutions({ search: "SANITA", limit: 1, offset: 1 })).toMatchObject(
    right({ institutions: [{ name: "Ministero della Sanità pubblica" }], count: 2 })
  );
  const institutionId = "90000000019";
  expect(await client.findInstutionServices({ institutionId, limit: 2 })).toMatchObject(
    right({ services: [{ id: "anagrafe-montefiorito" }, {}], count: 4 })
  );
  for (const answer of [
    await client.getFeaturedInstitutions({}),
    await client.getFeaturedServices({}),
    await client.getServiceById({ serviceId: "carta-giovani" })
  ]) {
    expect(answer).toMatchObject(right(expect.anything()));
  }
});

test("the test login gives a token", async () => {
  const { postTestLogin } = BackendPublicClient(backend.url);
  const login = { username: "RSSMRA85D52H501P", password: "prova" };
  expect(await postTestLogin()(login)).toMatchObject(right({ token: expect.any(String) }));
});
