/** The health certificate of a message: shown, scanned, saved, and refused in every way. */
import { readFileSync } from "node:fs";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { qrText } from "@/../backends/certificates/backend";
import { type CaseName, ministry } from "@/../backends/certificates/cases";
import { printedCode } from "@/../backends/lib/printedCode";
import { DeferredPromise } from "@/core/deferred";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

prepareZXingModule({
  overrides: {
    wasmBinary: new Uint8Array(readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm")))
  }
});
const decoded = async (picture: Buffer) =>
  (await readBarcodes(new Uint8Array(picture), { formats: ["QRCode"] })).map(({ text }) => text);

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
});
afterEach(() => phone.close());

/** Its message is named like the case; gives the code. */
const deliver = (name: CaseName) => {
  const message = phone.backend.certificates.deliver(name);
  message.subject = `Esito: ${name}`;
  return message.certificateCode!;
};
const open = (name: CaseName) => phone.tap(`Esito: ${name}`);
const back = async () => {
  await phone.gesture("goBack");
  await phone.page.getByRole("button", { name: "QR Code" }).waitFor({ state: "detached" });
  await phone.finds("tab", "Messaggi");
};
const qrCode = async (role: "button" | "img" = "button") =>
  decoded(await (await phone.finds(role, "QR Code")).screenshot());

/** Files on their way to the gallery. */
const picturesLeft = () =>
  phone.page.evaluate(
    () =>
      new Promise<number>(resolve => {
        const opening = indexedDB.open("phone");
        opening.onsuccess = () => {
          const reading = opening.result.transaction("records").objectStore("records").getAllKeys();
          reading.onsuccess = () => {
            opening.result.close();
            resolve(
              reading.result.filter(key => /^files\/.*\/pictures\//.test(String(key))).length
            );
          };
        };
      })
  );

const newestPhoto = async () => {
  const base64 = await phone.page.evaluate(() => {
    const { photos, readPhoto } = window.simulatedPhone!;
    return readPhoto(photos.get().at(-1)!.uri);
  });
  return Buffer.from(base64!, "base64");
};

/** Where the picture holds something, in points. */
const inkOf = (picture: Buffer) =>
  phone.page.evaluate(base64 => {
    const image = new Image();
    image.src = `data:image/png;base64,${base64}`;
    return image.decode().then(() => {
      const canvas = new OffscreenCanvas(image.width, image.height);
      const drawing = canvas.getContext("2d")!;
      drawing.drawImage(image, 0, 0);
      const { data } = drawing.getImageData(0, 0, image.width, image.height);
      const scale = image.width / window.innerWidth;
      const isInked = (x: number, y: number) => data[4 * (y * image.width + x) + 1]! < 128;
      const rows: Array<number> = [];
      for (let y = 0; y < image.height; y++) {
        for (let x = 0; x < image.width; x++) {
          if (isInked(x, y)) {
            rows.push(y);
            break;
          }
        }
      }
      return {
        above: rows[0]! / scale,
        below: (image.height - rows.at(-1)!) / scale,
        height: image.height / scale,
        hasLogo: isInked(image.width - 30 * scale, 66 * scale)
      };
    });
  }, picture.toString("base64"));

const save = async () => {
  await phone.tap("Salva");
  await phone.tap(/Salva come immagine nella galleria/);
};

it("one code on the screen, in full and in the saved picture, which holds the whole text", async () => {
  const text = [qrText(deliver("Valid, with a long text"))];
  await phone.settled();
  await open("Valid, with a long text");
  expect(await qrCode()).toEqual(text);

  const brightness = () => phone.page.evaluate(() => localStorage.getItem("phone/brightness"));
  const shines = (level: string) =>
    phone.page.waitForFunction(
      wanted => localStorage.getItem("phone/brightness") === wanted,
      level
    );
  expect(await brightness()).toBeNull();
  await phone.tap("QR Code");
  expect(await qrCode("img")).toEqual(text);
  await shines("1");
  await phone.gesture("moveAppTo", "background");
  await shines("null");
  await phone.gesture("moveAppTo", "active");
  await shines("1");
  await phone.tap("Chiudi");
  await shines("null");

  await phone.page.evaluate(() => window.simulatedPhone!.isGalleryClosed.set(true));
  await save();
  await phone.sees(/non abbia i permessi per salvare immagini/);
  expect(await picturesLeft()).toBe(0);
  await phone.page.evaluate(() => window.simulatedPhone!.isGalleryClosed.set(false));
  await save();
  await phone.sees("Immagine salvata nella galleria del tuo dispositivo");
  expect(await picturesLeft()).toBe(0);
  const photo = await newestPhoto();
  expect(await decoded(photo)).toEqual(text);
  // from the header to the last line, far below the screen's edge
  const { above, below, height, hasLogo } = await inkOf(photo);
  expect([above, hasLogo]).toEqual([24, true]);
  expect(height).toBeGreaterThan(2000);
  expect(below).toBeLessThan(110);

  await phone.tap("Dettagli");
  const details = phone.page.frameLocator("iframe").last();
  const copied = (part: string) =>
    phone.page.waitForFunction(
      wanted => window.simulatedPhone!.clipboardText.get() === wanted,
      part
    );
  for (const part of ["INPS:44:B", "00417"]) {
    await details.getByText(part).click();
    await copied(part);
  }
  await phone.tap("Salva i dettagli");
  await phone.page.waitForFunction(() => window.simulatedPhone!.photos.get().length === 2);
  expect((await inkOf(await newestPhoto())).above).toBeLessThan(40);
});

it("a picture waits for its text, and leaves out a logo that never comes", async () => {
  deliver("Valid, with a long text");
  await phone.settled();
  const { e1: released, e2: letTextCome } = DeferredPromise<void>();
  await phone.page.route(/\/html-[^/]+\.js/, async route => {
    await released;
    await route.continue();
  });
  await phone.page.route(/logos\/eucovidcert/, () => undefined);
  await open("Valid, with a long text");
  await save();
  // the picture has a header of its own
  await phone.page.getByTestId("EuCovidCertHeaderTitle").nth(1).waitFor();
  letTextCome();
  await phone.sees("Immagine salvata nella galleria del tuo dispositivo");
  const { below, height, hasLogo } = await inkOf(await newestPhoto());
  expect(hasLogo).toBe(false);
  expect(height).toBeGreaterThan(2000);
  expect(below).toBeLessThan(110);
});

it("each outcome has its screen and a way back", async () => {
  const outcomes: ReadonlyArray<[CaseName, string | RegExp]> = [
    ["Revoked", /Questo certificato\s+non è valido/],
    ["Expired", "Questo certificato è scaduto"],
    ["Not found", /Sembra che il certificato non\s+esista/],
    ["Not operational", /non è attualmente operativa/],
    ["Temporarily not available", "Il servizio è temporaneamente non disponibile"],
    ["Code in the wrong format", /Non è possibile recuperare questo/]
  ];
  for (const [name] of outcomes) {
    deliver(name);
  }
  const failing = deliver("An error");
  await phone.settled();
  for (const [name, title] of outcomes) {
    await open(name);
    await phone.heading(title);
    await back();
  }
  await open("An error");
  await phone.heading(/Non è stato possibile recuperare i dati/);
  phone.backend.certificates.state.cases[failing] = "Valid, without details";
  await phone.tap("Riprova");
  expect(await qrCode()).toEqual([qrText(failing)]);
});

/** The next certificate's answer waits until it is let go, which resolves once the phone has it. */
const hold = async () => {
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  const { e1: answered, e2: end } = DeferredPromise<void>();
  await phone.page.route(
    /eucovidcert\/certificate/,
    async route => {
      await released;
      const response = await route.fetch();
      // on a slow machine the app has given up by now
      await route.fulfill({ response }).catch(() => undefined);
      end();
    },
    { times: 1 }
  );
  return () => {
    letGo();
    return answered;
  };
};

it("a certificate outlasts the renewed session, and appears by itself", async () => {
  const code = deliver("Valid, with details");
  await phone.settled();
  phone.backend.control.addFault({
    path: "/api/v1/fast-login",
    kind: "slow",
    delayMs: 4000,
    times: 1
  });
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 31_000 });
  phone.backend.control.expireSessions();
  await phone.gesture("openApp");
  await phone.unlock();
  await open("Valid, with details");
  expect(await qrCode()).toEqual([qrText(code)]);
});

it("a code in full stays for who comes back, until it is known to be revoked", async () => {
  const code = deliver("Valid, with details");
  const path = "/api/v1/eucovidcert/certificate";
  await phone.settled();
  await open("Valid, with details");
  await phone.tap("QR Code");
  const comeBack = async (clockOffset: number) => {
    await phone.gesture("moveAppTo", "background");
    await phone.gesture("changeSettings", { clockOffset });
    const answered = phone.page.waitForResponse(`**${path}`);
    await phone.gesture("openApp");
    await phone.unlock();
    await answered;
  };
  phone.backend.control.addFault({ path, kind: "status", status: 504, times: 1 });
  await comeBack(3_600_000);
  expect(await qrCode("img")).toEqual([qrText(code)]);
  const { picture } = await printedCode("issued anew", "QRCode");
  const qr_code = { mime_type: "image/png", content: Buffer.from(picture).toString("base64") };
  const body = { status: "valid", header_info: ministry, qr_code };
  phone.backend.control.addFault({ path, kind: "status", status: 200, body, times: 1 });
  await comeBack(3_631_000);
  await phone.page.locator(`img[src$="${qr_code.content}"]`).last().waitFor();
  expect(await qrCode("img")).toEqual(["issued anew"]);
  phone.backend.certificates.state.cases[code] = "Revoked";
  await comeBack(7_300_000);
  await phone.heading(/Questo certificato\s+non è valido/);
});

it("a late certificate never shows in another's place, and is asked for again", async () => {
  const first = [qrText(deliver("Valid, with details"))];
  const second = [qrText(deliver("Valid, without details"))];
  const third = [qrText(deliver("Valid, with a long text"))];
  const { id: revoked } = phone.backend.certificates.deliver("Revoked");
  await phone.settled();
  const letGo = await hold();
  const asked = jest.fn();
  phone.page.on("request", request => {
    if (request.url().endsWith("/eucovidcert/certificate")) {
      asked();
    }
  });
  await open("Valid, with details");
  await phone.heading(/Stiamo caricando i dati del tuo certificato/);
  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await phone.heading("Hai bisogno d’aiuto?");
  await phone.gesture("goBack");
  await phone.heading(/Stiamo caricando i dati del tuo certificato/);
  expect(asked).toHaveBeenCalledTimes(1);
  await back();
  await open("Valid, without details");
  expect(await qrCode()).toEqual(second);
  await letGo();
  expect(await qrCode()).toEqual(second);
  await back();
  await open("Valid, with details");
  expect(await qrCode()).toEqual(first);
  await back();

  // another one opens over it
  await hold();
  await open("Valid, with a long text");
  await phone.heading(/Stiamo caricando i dati del tuo certificato/);
  await phone.page.evaluate(message_id => {
    const { pushState, moveAppTo, deliverNotification, notices, openNotification } =
      window.simulatedPhone!;
    pushState.update(state => ({ ...state, isAllowed: true }));
    moveAppTo("background");
    deliverNotification({ title: "Zelvo", message: "Un certificato", payload: { message_id } });
    openNotification(notices.get().at(-1)!.id);
  }, revoked);
  await phone.heading(/Questo certificato\s+non è valido/);
  await phone.gesture("goBack");
  expect(await qrCode()).toEqual(third);
});
