import { readFileSync } from "node:fs";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { rptIdFromQrCodeString } from "@/core/codecs/paymentNotice";
import { type RunningBackend, startBackend } from "../testing";

let backend: RunningBackend;
beforeAll(async () => {
  prepareZXingModule({
    overrides: {
      wasmBinary: new Uint8Array(
        readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm"))
      )
    }
  });
  backend = await startBackend();
});
afterAll(() => backend.close());

const firstNotice = () => {
  const [notice] = backend.state.paperNotices;
  if (notice === undefined) {
    throw new Error("No notice came by post");
  }
  return notice;
};

const load = (kind: string, file: string) =>
  fetch(`${backend.url}/paper-notices/${firstNotice().rptId}/${kind}/${file}`);

const read = async (kind: string) => {
  const codes = await readBarcodes(await (await load(kind, "code.png")).blob());
  return codes.map(({ format, text }) => ({ format, text }));
};

test("a notice's QR code names it", async () => {
  const [code] = await read("qr");
  expect(code?.format).toBe("QRCode");
  expect(rptIdFromQrCodeString(code?.text ?? "")).toMatchObject({
    right: { organizationFiscalCode: firstNotice().payeeFiscalCode }
  });
});

test("its postal Data Matrix has number, amount and payee in their places", async () => {
  const [code] = await read("datamatrix");
  expect(code?.format).toBe("DataMatrix");
  const text = code?.text ?? "";
  const { number, amount, payeeFiscalCode } = firstNotice();
  expect(text.startsWith("codfase=NBPA;")).toBe(true);
  expect([text.slice(15, 33), Number(text.slice(49, 59)), text.slice(66, 77)]).toEqual([
    number,
    amount,
    payeeFiscalCode
  ]);
});

test.each([
  ["letter.pdf", 1],
  ["long-letter.pdf", 40]
])("%s has %i pages", async (file, pages) => {
  const document = await (await load("qr", file)).text();
  expect(document.match(/\/Type \/Page /g)).toHaveLength(pages);
});
