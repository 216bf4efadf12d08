import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { fileURLToPath } from "node:url";
import { deviceState } from "@/platform/device";
import { files } from "@/platform/files";
import { toFileUri, toPath } from "@/platform/fileUris";
import { httpFetch } from "@/platform/http";
import { network } from "@/platform/network";
import { isRoomFailure } from "@/platform/room";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";

let server: Server;
let base: string;
let onSilence: () => void;

beforeAll(async () => {
  server = createServer((request, response) => {
    if (request.url === "/silent") {
      onSilence();
      return;
    }
    if (request.url === "/stalls") {
      response.writeHead(200, { "Content-Length": "10" });
      response.write("half", onSilence);
      return;
    }
    response.writeHead(request.url === "/missing" ? 404 : 200, { "X-Kind": "text" });
    response.end(`body of ${request.url} for ${request.headers.authorization}`);
  });
  await new Promise<void>(resolve => server.listen(0, "127.0.0.1", resolve));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(async () => {
  onSilence = () => undefined;
  await resetPhone();
});

const path = `${files.cachesDirectory}/folder/a file #1.txt`;
const download = (url: string, options: { timeout?: number; signal?: AbortSignal } = {}) =>
  files.download({ url, headers: { Authorization: "me" }, path, timeout: 5000, ...options });

test("files are written, moved with their folder, and removed with it", async () => {
  await files.writeText("/a/b/one.txt", "perché");
  await files.writeText("/ab/two.txt", "other");
  const base64 = Buffer.from("perché").toString("base64");
  expect(await files.readBase64("/a/b/one.txt")).toBe(base64);
  await files.writeBase64("/ab/three.txt", base64);
  expect(await files.readText("/ab/three.txt")).toBe("perché");
  const { size, read } = await files.openPieces("/ab/three.txt");
  expect([size, atob(await read(1, 4))]).toEqual([7, "erc"]);
  expect(await files.exists("/a/b")).toBe(true);

  await files.move("/a", "/a");
  await files.move("/a", "/c");
  expect(await files.readText("/c/b/one.txt")).toBe("perché");
  expect(await files.exists("/a")).toBe(false);
  await expect(files.readText("/a/b/one.txt")).rejects.toThrow("no file");

  await files.remove("/c");
  await files.remove("/c");
  expect(await files.exists("/c/b/one.txt")).toBe(false);
  expect(await files.readText("/ab/two.txt")).toBe("other");
});

test("a document that a full phone can't take says why", async () => {
  await files.writeText(path, "old");
  deviceState.update(state => ({ ...state, freeDiskStorage: 3 }));
  for (const write of [() => files.writeBase64(path, "AAAAAAAA"), () => download(`${base}/page`)]) {
    expect(isRoomFailure(await write().catch((error: unknown) => error))).toBe(true);
  }
  expect(await files.readText(path)).toBe("old");
});

test("the phone finds a file whatever its sender called it", () => {
  const named = `${files.cachesDirectory}/Avviso n° 3 #2, 50%20 di sconto?.pdf`;
  const uri = toFileUri(named);
  expect([fileURLToPath(uri, { windows: false }), toPath(uri)]).toEqual([named, named]);
});

test.each([
  ["/page", 200],
  ["/missing", 404]
])("a download of %s is written with status %i", async (url, status) => {
  const result = await download(base + url);
  expect(result).toMatchObject({ status, path, headers: { "x-kind": "text" } });
  expect(await files.readText(path)).toBe(`body of ${url} for me`);
});

test.each(["/silent", "/stalls"])("a download of %s ends late or aborted", async url => {
  await files.writeText(path, "before");
  await expect(download(base + url, { timeout: 20 })).rejects.toThrow("too long");

  const controller = new AbortController();
  onSilence = () => controller.abort();
  await expect(download(base + url, { signal: controller.signal })).rejects.toThrow("aborted");
  await expect(download(base + url, { signal: controller.signal })).rejects.toThrow("aborted");
  expect(await files.readText(path)).toBe("before");
});

test("requests name their failures", async () => {
  expect((await httpFetch(`${base}/missing`)).status).toBe(404);

  const controller = new AbortController();
  onSilence = () => controller.abort();
  const aborted = httpFetch(`${base}/silent`, { signal: controller.signal });
  await expect(aborted).rejects.toMatchObject({ name: "Aborted" });

  const offline = { name: "Network request failed" };
  await expect(httpFetch("http://127.0.0.1:1")).rejects.toMatchObject(offline);
  await expect(httpFetch("no address")).rejects.not.toMatchObject(offline);

  onSilence = () => changeSettings({ isOnline: false });
  await expect(httpFetch(`${base}/silent`)).rejects.toMatchObject(offline);
  await expect(httpFetch(base)).rejects.toMatchObject(offline);
  expect(await network.isConnected()).toBe(false);
});
