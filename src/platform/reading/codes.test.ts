import { findCodes } from "./codes";

const mockRead = jest.fn(async (_: { width: number; height: number }) => []);
jest.mock("zxing-wasm/reader", () => ({
  readBarcodes: (picture: Parameters<typeof mockRead>[0]) => mockRead(picture)
}));

it("a photo of more pixels than an iPhone's canvas holds is searched for codes at a smaller size", async () => {
  const drawing = {
    fillRect: () => undefined,
    drawImage: () => undefined,
    getImageData: (_x: number, _y: number, width: number, height: number) => ({ width, height })
  };
  Object.assign(globalThis, {
    createImageBitmap: async () => ({ width: 5712, height: 4284, close: () => undefined }),
    document: { createElement: () => ({ getContext: () => drawing }) }
  });
  await findCodes(new Blob());
  const { width, height } = mockRead.mock.calls[0]![0];
  expect(width * height).toBeLessThanOrEqual(4096 * 4096);
  expect(width / height).toBeCloseTo(5712 / 4284, 3);
});
