/** Draws a part of the page as a picture, also what lies beyond the edge of the screen. */
import { domToPng } from "modern-screenshot";
import type { PageCommand } from "@/platform/simulated/pageFrame";

/** as sharp as a phone's screen */
const PIXELS_A_POINT = 2;
const PAGE_PATIENCE_MS = 5000;

/** Only the page itself can read what a web view shows. */
const copyOf = (frame: HTMLIFrameElement) =>
  new Promise<string>((resolve, reject) => {
    const { port1, port2 } = new MessageChannel();
    const timer = setTimeout(
      () => reject(new Error("The page doesn't hand over what it shows")),
      PAGE_PATIENCE_MS
    );
    port1.onmessage = ({ data }) => {
      clearTimeout(timer);
      port1.close();
      resolve(String(data));
    };
    const command: PageCommand = { copy: true };
    frame.contentWindow?.postMessage(command, "*", [port2]);
  });

const loaded = (element: HTMLElement) =>
  new Promise((resolve, reject) => {
    element.addEventListener("load", resolve, { once: true });
    element.addEventListener("error", reject, { once: true });
  });

/** Puts a picture of its page over the frame; gives what takes it away. */
const coverByPicture = async (frame: HTMLIFrameElement) => {
  const place = {
    position: "absolute",
    top: `${frame.offsetTop}px`,
    left: `${frame.offsetLeft}px`,
    width: `${frame.offsetWidth}px`,
    height: `${frame.offsetHeight}px`,
    border: "0"
  };
  const still = document.createElement("iframe");
  Object.assign(still.style, place);
  // it can be read from here, so nothing of it may run
  still.setAttribute("sandbox", "allow-same-origin");
  still.srcdoc = await copyOf(frame);
  const isThere = loaded(still);
  frame.after(still);
  const picture = document.createElement("img");
  try {
    await isThere;
    const page = still.contentDocument;
    if (!page) {
      throw new Error("The page can't be drawn");
    }
    await page.fonts.ready;
    Object.assign(picture.style, place);
    picture.src = await domToPng(page.body, {
      width: frame.offsetWidth,
      height: frame.offsetHeight,
      scale: PIXELS_A_POINT,
      // the page's own rule for it isn't copied
      style: { margin: "0" }
    });
    await picture.decode();
  } finally {
    still.remove();
  }
  frame.after(picture);
  return () => picture.remove();
};

/**
 * The drawing would wait for images that may never come. Leaves them out, and gives what brings them back; the
 * element around an image also has it as its ground.
 */
const leaveOutUnloaded = (element: HTMLElement) => {
  const images = [...element.querySelectorAll("img")]
    .filter(image => !image.complete)
    .map(image => ({ image, address: image.src, place: image.parentNode }));
  for (const { image } of images) {
    image.removeAttribute("src");
  }
  const places = new Set(images.map(({ place }) => place));
  return {
    isLeftOut: (node: Node) => places.has(node.parentNode),
    bringBack: () => {
      for (const { image, address } of images) {
        image.src = address;
      }
    }
  };
};

/** As Base64. Without a width, it is as wide as the element. */
export const pictureOf = async (element: HTMLElement, width = element.offsetWidth) => {
  const covers: Array<() => void> = [];
  try {
    for (const frame of element.querySelectorAll("iframe")) {
      covers.push(await coverByPicture(frame));
    }
    const { isLeftOut, bringBack } = leaveOutUnloaded(element);
    covers.push(bringBack);
    const address = await domToPng(element, {
      scale: (PIXELS_A_POINT * width) / element.offsetWidth,
      filter: node => node.nodeName !== "IFRAME" && !isLeftOut(node)
    });
    return address.slice(address.indexOf(",") + 1);
  } finally {
    for (const uncover of covers) {
      uncover();
    }
  }
};
