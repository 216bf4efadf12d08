/** What becomes of a file that a real phone downloads. */
import { deviceState } from "@/platform/device";
import { resetPhone } from "@/platform/simulated/phone";
import { files } from "./files.native";

const mockFiles = new Map<string, string>();
const mockDownload = jest.fn();
const mockCancel = jest.fn();
jest.mock("expo-file-system", () => ({}));
jest.mock("expo-file-system/legacy", () => ({
  FileSystemSessionType: {},
  cacheDirectory: "file:///cache/",
  getInfoAsync: async (uri: string) => ({ exists: mockFiles.has(uri) }),
  makeDirectoryAsync: async () => undefined,
  deleteAsync: async (uri: string) => mockFiles.delete(uri),
  moveAsync: async ({ from, to }: { from: string; to: string }) => {
    mockFiles.set(to, mockFiles.get(from) ?? "");
    mockFiles.delete(from);
  },
  createDownloadResumable: (_: string, uri: string) => ({
    downloadAsync: () => {
      mockFiles.set(uri, "new");
      return mockDownload();
    },
    cancelAsync: async () => mockCancel()
  })
}));

const target = "file:///cache/receipt.pdf";
const download = (signal?: AbortSignal) =>
  files.download({
    url: "https://backend.example/receipt",
    headers: {},
    path: "/cache/receipt.pdf",
    timeout: 50,
    signal
  });

beforeEach(async () => {
  await resetPhone();
  mockFiles.clear();
  mockFiles.set(target, "old");
});

it("takes the place of the file that was there", async () => {
  mockDownload.mockResolvedValue({ status: 200, headers: {} });
  expect(await download()).toMatchObject({ status: 200, path: "/cache/receipt.pdf" });
  expect([...mockFiles]).toEqual([[target, "new"]]);
});

it.each<[string, (stop: () => void) => Promise<unknown>, object]>([
  ["nobody waits for any more", async stop => stop(), { name: "Aborted" }],
  [
    "is there a moment after it was given up",
    async stop => {
      stop();
      return { status: 200, headers: {} };
    },
    { name: "Aborted" }
  ],
  [
    "loses its connection",
    async () => Promise.reject(new Error("The network connection was lost")),
    { name: "Network request failed" }
  ],
  [
    "finds no room",
    async () => {
      deviceState.update(state => ({ ...state, freeDiskStorage: 4096 }));
      throw new Error("write failed: ENOSPC (No space left on device)");
    },
    { name: "NoRoom" }
  ],
  [
    "doesn't go on",
    () => new Promise(resolve => mockCancel.mockImplementationOnce(() => resolve(undefined))),
    { message: "The server took too long to answer" }
  ]
])("one that %s leaves only what was there before", async (_, answer, failure) => {
  const abort = new AbortController();
  mockDownload.mockImplementation(() => answer(() => abort.abort()));
  await expect(download(abort.signal)).rejects.toMatchObject(failure);
  expect([...mockFiles]).toEqual([[target, "old"]]);
});
