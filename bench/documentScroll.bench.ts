import { PDFDocument, StandardFonts } from "@cantoo/pdf-lib";
import type { Page } from "playwright-core";
import { localeIT } from "@/i18n/texts/it";
import type { Bench, Sides } from "./main";
import { openSignedIn } from "./signedIn";

const PAGES = 40;
const LINES = 55;
/** how many times slower than this computer a phone is */
const SLOWNESS = 2;

const line = "Il presente avviso informa il cittadino che la pratica è stata presa in carico, riga";

const longDocument = async () => {
  const document = await PDFDocument.create();
  const font = await document.embedFont(StandardFonts.Helvetica);
  for (let number = 1; number <= PAGES; number++) {
    const page = document.addPage([595, 842]);
    for (let row = 1; row <= LINES; row++) {
      page.drawText(`${line} ${number}.${row}`, { x: 50, y: 800 - row * 13, size: 10, font });
    }
  }
  return Buffer.from(await document.save());
};

/** Lays pictures of such pages one below the other. */
const showPictures = ({ pages, lines, text }: { pages: number; lines: number; text: string }) => {
  const view = document.createElement("section");
  view.style.cssText = "position: absolute; inset: 0; overflow: auto";
  document.body.replaceChildren(view);
  for (let number = 1; number <= pages; number++) {
    const canvas = Object.assign(document.createElement("canvas"), { width: 1170, height: 1655 });
    const drawing = canvas.getContext("2d")!;
    drawing.fillStyle = "white";
    drawing.fillRect(0, 0, canvas.width, canvas.height);
    drawing.fillStyle = "black";
    drawing.font = "20px sans-serif";
    for (let row = 1; row <= lines; row++) {
      drawing.fillText(`${text} ${number}.${row}`, 98, 82 + row * 26);
    }
    const picture = new Image();
    picture.src = canvas.toDataURL("image/jpeg");
    picture.style.cssText = "display: block; width: 100%; margin-bottom: 8px";
    view.append(picture);
  }
};

/** Milliseconds that a hundred steps down take, each drawn before the next. */
const scroll = (page: Page) =>
  page.locator("section").evaluate(async view => {
    view.scrollTo(0, 0);
    const first = [...view.children].slice(0, 2);
    while (!first.every(child => child.matches("img, :has(img)"))) {
      await new Promise(requestAnimationFrame);
    }
    const since = performance.now();
    for (let step = 0; step < 100; step++) {
      view.scrollBy(0, 40);
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - since;
  });

const openDocument = async (): Promise<Sides> => {
  const { page, start, unlock, close } = await openSignedIn([], { deviceScaleFactor: 3 });
  await start();
  await unlock();
  const body = await longDocument();
  await page.route("**/attachments/*", route =>
    route.fulfill({ body, contentType: "application/pdf" })
  );
  await page.getByRole("button", { name: /I certificati che hai chiesto/ }).click();
  await page.getByText("Certificato di residenza.pdf").click();
  await page.getByLabel(localeIT.messagePDFPreview.pdfAccessibility).waitFor();
  // a finger doesn't hover over what it scrolls
  await page.mouse.move(0, 0);

  const pictures = await page.context().newPage();
  await pictures.evaluate(showPictures, { pages: PAGES, lines: LINES, text: line });
  for (const slowed of [page, pictures]) {
    const session = await page.context().newCDPSession(slowed);
    await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
  }
  const timeOn = (shown: Page) => async () => {
    await shown.bringToFront();
    return scroll(shown);
  };
  return { app: timeOn(page), reference: timeOn(pictures), close };
};

export const bench: Bench = {
  title: "a scroll through a long document to one through as many pictures",
  atMost: 2,
  unit: "ms",
  rounds: 7,
  open: openDocument
};
