"use dom";
import type { DOMProps } from "expo/dom";
import type { PDFDocumentProxy } from "pdfjs-dist";
import {
  type CSSProperties,
  type MouseEvent,
  type UIEvent,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState
} from "react";
import { largestScale } from "./canvasSize";
import { type LoadDecoder, openDocument } from "./pages";

/** A page to go to; `id` tells one order from the next, also for the same page. */
export interface PageTurn {
  readonly page: number;
  readonly id: number;
}

interface PdfPagesProps {
  /** its size in bytes */
  openFile: () => Promise<number>;
  /** Base64 of a part */
  readFile: (begin: number, end: number) => Promise<string>;
  loadDecoder: LoadDecoder;
  label: string;
  /** pages one below the other, not side by side */
  isContinuous: boolean;
  turn: PageTurn;
  onOpened: (pageCount: number) => Promise<void>;
  onPage: (page: number) => Promise<void>;
  /** `name`: what kind of failure the library calls it */
  onFailure: (name: string, message: string) => Promise<void>;
  dom?: DOMProps;
}

const ZOOM = 2.5;
/** How far beyond the window pages are drawn, so that a scroll finds them there. */
const NEAR = "90%";

/** around each page, so that its edges show */
const AIR = 12;

/** a sheet of A4, until its own measures are known */
const USUAL_RATIO = 210 / 297;

/** its edge shows on a white ground too */
const sheet: CSSProperties = {
  position: "relative",
  background: "white",
  boxShadow: "0 0 3px rgba(0, 0, 0, 0.4)"
};
const readAloud: CSSProperties = {
  position: "absolute",
  width: 1,
  height: 1,
  margin: 0,
  overflow: "hidden",
  clipPath: "inset(50%)",
  // in lines of one pixel it would take long to lay out
  whiteSpace: "pre"
};

interface PageProps {
  document: PDFDocumentProxy;
  number: number;
  /** only then is it drawn: a long document would take all memory */
  isNear: boolean;
  inTurn: Turns;
  onError: (error: unknown) => void;
}

type Turns = (work: () => Promise<void>) => Promise<void>;

/** One work after the other: pages that are drawn together share each frame, and hold up a scroll. */
const createTurns = (): Turns => {
  let last = Promise.resolve();
  return work => {
    const turn = last.then(work);
    last = turn.catch(() => undefined);
    return turn;
  };
};

const WHOLE = "display: block; width: 100%; height: 100%";

/** Browsers move pictures several times as fast as canvases, and keep them in less memory. */
const pictureOf = async (canvas: HTMLCanvasElement) => {
  const content = await new Promise<Blob>((resolve, reject) => {
    const take = (blob: Blob | null) =>
      blob ? resolve(blob) : reject(new RangeError("The page is too large"));
    canvas.toBlob(take, "image/jpeg", 0.95);
  });
  const picture = new Image();
  picture.src = URL.createObjectURL(content);
  picture.draggable = false;
  picture.style.cssText = WHOLE;
  await picture.decode().finally(() => URL.revokeObjectURL(picture.src));
  return picture;
};

/** A picture of the page, so that nothing in it leads anywhere, with its text for who can't see it. */
const Page = ({ document, number, isNear, inTurn, onError }: PageProps) => {
  const frame = useRef<HTMLDivElement>(null);
  const [aspectRatio, setAspectRatio] = useState(USUAL_RATIO);
  /** As wide as it is seen. */
  const [width, setWidth] = useState(0);
  const [text, setText] = useState("");
  const fail = useEffectEvent(onError);

  useEffect(() => {
    const { current: element } = frame;
    if (!isNear || !element) {
      return undefined;
    }
    const observer = new ResizeObserver(() => setWidth(element.clientWidth));
    observer.observe(element);
    return () => {
      observer.disconnect();
      element.replaceChildren();
      setWidth(0);
      setText("");
    };
  }, [isNear]);

  useEffect(() => {
    const { current: element } = frame;
    if (width === 0 || !element) {
      return undefined;
    }
    const leaving = new AbortController();
    const draw = async () => {
      if (leaving.signal.aborted) {
        return;
      }
      const page = await document.getPage(number);
      const size = page.getViewport({ scale: 1 });
      setAspectRatio(size.width / size.height);
      const sharp = (width * window.devicePixelRatio) / size.width;
      const viewport = page.getViewport({ scale: Math.min(sharp, largestScale(size)) });
      const canvas = window.document.createElement("canvas");
      // a very flat or narrow page is less than a pixel high or wide
      canvas.width = Math.max(1, viewport.width);
      canvas.height = Math.max(1, viewport.height);
      canvas.style.cssText = WHOLE;
      const context = canvas.getContext("2d", { alpha: false, willReadFrequently: true });
      if (context) {
        // letters stand where the document puts them, not at the next whole pixel
        context.textRendering = "geometricPrecision";
      }
      const drawing = page.render({ canvas, viewport });
      const cancel = () => drawing.cancel();
      leaving.signal.addEventListener("abort", cancel);
      if (leaving.signal.aborted) {
        cancel();
      }
      try {
        await drawing.promise;
        if (leaving.signal.aborted) {
          return;
        }
        // until now a less sharp picture may have stood there
        element.replaceChildren(canvas);
        // unless the page has gone away meanwhile
        canvas.replaceWith(await pictureOf(canvas));
      } finally {
        // browsers keep the memory of a forgotten canvas for long
        canvas.width = 0;
        page.cleanup();
      }
      const { items } = await page.getTextContent();
      if (!leaving.signal.aborted) {
        setText(
          items.map(item => ("str" in item ? item.str + (item.hasEOL ? "\n" : "") : "")).join("")
        );
      }
    };
    inTurn(draw).catch(error => {
      if (!leaving.signal.aborted) {
        fail(error);
      }
    });
    return () => leaving.abort();
  }, [document, number, width, inTurn]);
  return (
    <div style={{ ...sheet, aspectRatio }}>
      <div ref={frame} aria-hidden style={{ height: "100%" }} />
      <p style={readAloud}>{text}</p>
    </div>
  );
};

/** The pages of a document. A double press enlarges them. */
export default function PdfPages(props: PdfPagesProps) {
  const { label, isContinuous, turn } = props;
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const [current, setCurrent] = useState(turn.page);
  const [near, setNear] = useState<ReadonlySet<number>>(new Set());
  const [inTurn] = useState(createTurns);
  const [enlargedPage, setEnlargedPage] = useState<number>();
  const pages = useRef<HTMLElement>(null);

  const fail = useEffectEvent((error: unknown) => {
    const { name, message } = Object(error) as Partial<Error>;
    void props.onFailure(String(name), String(message));
  });
  const open = useEffectEvent(async () =>
    openDocument(
      {
        size: await props.openFile(),
        read: (begin, end) => props.readFile(begin, end)
      },
      name => props.loadDecoder(name),
      fail
    )
  );
  const tellOpened = useEffectEvent((pageCount: number) => void props.onOpened(pageCount));
  const tellPage = useEffectEvent((page: number) => void props.onPage(page));

  useEffect(() => {
    let isGone = false;
    const opening = open();
    opening
      .then(opened => opened.document)
      .then(
        opened => {
          if (!isGone) {
            setDocument(opened);
            tellOpened(opened.numPages);
          }
        },
        error => {
          if (!isGone) {
            fail(error);
          }
        }
      );
    return () => {
      isGone = true;
      opening.then(
        ({ close }) => close(),
        () => undefined
      );
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: who asks for the same page again means it
  useLayoutEffect(() => {
    const page = pages.current?.children[turn.page - 1];
    if (document && page instanceof HTMLElement) {
      pages.current?.scrollTo({ left: page.offsetLeft, top: page.offsetTop });
    }
  }, [document, turn.page, turn.id]);

  useEffect(() => {
    const { current: view } = pages;
    if (!document || !view) {
      return undefined;
    }
    const numbers = new Map([...view.children].map((page, index) => [page, index + 1]));
    const observer = new IntersectionObserver(
      entries =>
        setNear(before => {
          const now = new Set(before);
          for (const { target, isIntersecting } of entries) {
            now[isIntersecting ? "add" : "delete"](numbers.get(target) ?? 0);
          }
          return now;
        }),
      { root: view, rootMargin: NEAR }
    );
    for (const page of numbers.keys()) {
      observer.observe(page);
    }
    return () => observer.disconnect();
  }, [document]);

  useEffect(() => {
    if (document) {
      tellPage(current);
    }
  }, [document, current]);
  useLayoutEffect(() => {
    const { current: view } = pages;
    const page = view?.children[current - 1];
    // the page before is inert now, and would lose the focus to the screen around
    if (
      !isContinuous &&
      page instanceof HTMLElement &&
      view?.contains(window.document.activeElement)
    ) {
      page.focus({ preventScroll: true });
    }
  }, [isContinuous, current]);
  // the next page of a row is seen whole first
  const isEnlarged = isContinuous ? enlargedPage !== undefined : enlargedPage === current;

  const onScroll = ({ currentTarget: view }: UIEvent<HTMLElement>) => {
    const { x, y, width, height } = view.getBoundingClientRect();
    const inMiddle = Array.from(view.children).findIndex(page => {
      const { right, bottom } = page.getBoundingClientRect();
      return right > x + width / 2 && bottom > y + height / 2;
    });
    if (inMiddle >= 0) {
      setCurrent(inMiddle + 1);
    }
  };
  /** The place that was pressed stays where it is. */
  const onDoubleClick = ({ currentTarget: page, clientX, clientY }: MouseEvent<HTMLElement>) => {
    const view = isContinuous ? pages.current : page;
    const positionOf = () => page.firstElementChild?.getBoundingClientRect() ?? new DOMRect();
    const { x, y, width } = positionOf();
    setEnlargedPage(isEnlarged ? undefined : current);
    requestAnimationFrame(() => {
      const next = positionOf();
      const scale = next.width / width;
      view?.scrollBy(
        next.x - clientX + (clientX - x) * scale,
        next.y - clientY + (clientY - y) * scale
      );
    });
  };

  const width = isEnlarged ? `${ZOOM * 100}%` : "100%";
  return (
    <section
      ref={pages}
      aria-label={label}
      onScroll={onScroll}
      style={{
        position: "absolute",
        inset: 0,
        touchAction: "pan-x pan-y pinch-zoom",
        // a long or double press is for the page, not for a picture of its own
        userSelect: "none",
        WebkitUserSelect: "none",
        WebkitTouchCallout: "none",
        cursor: isEnlarged ? "zoom-out" : "zoom-in",
        display: "flex",
        ...(isContinuous
          ? { overflow: "auto", flexDirection: "column" }
          : {
              overflow: isEnlarged ? "hidden" : "auto hidden",
              scrollSnapType: "x mandatory",
              scrollbarWidth: "none"
            })
      }}
    >
      {Array.from({ length: document?.numPages ?? 0 }, (_, index) => {
        const number = index + 1;
        const isCurrent = number === current;
        return (
          // biome-ignore lint/a11y/noStaticElementInteractions: only eyes need it larger
          <div
            key={number}
            tabIndex={isCurrent ? 0 : -1}
            inert={!isContinuous && !isCurrent}
            onDoubleClick={onDoubleClick}
            style={{
              position: "relative",
              boxSizing: "border-box",
              padding: AIR,
              ...(isContinuous
                ? {
                    flex: "none",
                    width,
                    // a short document stands in the middle
                    marginTop: number === 1 ? "auto" : 0,
                    marginBottom: number === document?.numPages ? "auto" : 0
                  }
                : {
                    flex: "0 0 100%",
                    display: "flex",
                    overflow: "auto",
                    scrollSnapAlign: "start",
                    scrollSnapStop: "always"
                  })
            }}
          >
            <div
              style={
                isContinuous
                  ? undefined
                  : { flex: "none", width: isCurrent ? width : "100%", margin: "auto" }
              }
            >
              {document && (
                <Page
                  document={document}
                  number={number}
                  isNear={near.has(number)}
                  inTurn={inTurn}
                  onError={fail}
                />
              )}
            </div>
          </div>
        );
      })}
    </section>
  );
}
