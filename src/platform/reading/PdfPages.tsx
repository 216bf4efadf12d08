"use dom";
import type { DOMProps } from "expo/dom";
import type { PDFDocumentProxy, RenderTask } from "pdfjs-dist";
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
import { fromBase64 } from "@/core/base64";
import { type LoadDecoder, openDocument } from "./pages";

/** A page to go to; `id` tells one order from the next, also for the same page. */
export interface PageTurn {
  readonly page: number;
  readonly id: number;
}

interface PdfPagesProps {
  /** Base64 */
  loadDocument: () => Promise<string>;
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
/** Sharp when enlarged; phones give a larger canvas no memory. */
const MAX_WIDTH = 2400;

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
  clipPath: "inset(50%)"
};

interface PageProps {
  document: PDFDocumentProxy;
  number: number;
  /** only then is it drawn: a long document would take all memory */
  isNear: boolean;
  onError: (error: unknown) => void;
}

/** A picture of the page, so that nothing in it leads anywhere, with its text for who can't see it. */
const Page = ({ document, number, isNear, onError }: PageProps) => {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [aspectRatio, setAspectRatio] = useState(USUAL_RATIO);
  /** The page's text. Until there is one, the canvas is black. */
  const [drawnText, setDrawnText] = useState<string>();
  const fail = useEffectEvent(onError);
  useEffect(() => {
    const { current: element } = canvas;
    if (!isNear || !element) {
      return undefined;
    }
    let drawing: RenderTask | undefined;
    let isGone = false;
    const draw = async () => {
      const page = await document.getPage(number);
      if (isGone) {
        return;
      }
      const { width, height } = page.getViewport({ scale: 1 });
      setAspectRatio(width / height);
      const wanted = element.clientWidth * window.devicePixelRatio * ZOOM;
      const viewport = page.getViewport({ scale: Math.min(wanted, MAX_WIDTH) / width });
      element.width = viewport.width;
      element.height = viewport.height;
      drawing = page.render({ canvas: element, viewport });
      await drawing.promise;
      const { items } = await page.getTextContent();
      if (!isGone) {
        setDrawnText(
          items.map(item => ("str" in item ? item.str + (item.hasEOL ? "\n" : "") : "")).join("")
        );
      }
    };
    draw().catch(error => {
      if (!isGone) {
        fail(error);
      }
    });
    return () => {
      isGone = true;
      drawing?.cancel();
      // browsers keep the memory of a forgotten canvas for long
      element.width = 0;
      setDrawnText(undefined);
    };
  }, [document, number, isNear]);
  return (
    <div style={{ ...sheet, aspectRatio }}>
      <canvas
        ref={canvas}
        aria-hidden
        width={0}
        style={{
          display: "block",
          width: "100%",
          height: "100%",
          visibility: drawnText === undefined ? "hidden" : "visible"
        }}
      />
      <p style={readAloud}>{drawnText}</p>
    </div>
  );
};

/** The pages of a document. A double press enlarges them. */
export default function PdfPages(props: PdfPagesProps) {
  const { label, isContinuous, turn } = props;
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const [current, setCurrent] = useState(turn.page);
  const [enlargedPage, setEnlargedPage] = useState<number>();
  const pages = useRef<HTMLElement>(null);

  const fail = useEffectEvent((error: unknown) => {
    const { name, message } = Object(error) as Partial<Error>;
    void props.onFailure(String(name), String(message));
  });
  const open = useEffectEvent(async () => {
    const data = fromBase64(await props.loadDocument());
    return openDocument(data, name => props.loadDecoder(name));
  });
  const tellOpened = useEffectEvent((pageCount: number) => void props.onOpened(pageCount));
  const tellPage = useEffectEvent((page: number) => void props.onPage(page));

  useEffect(() => {
    let isGone = false;
    const loading = open();
    loading
      .then(({ promise }) => promise)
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
      loading.then(
        task => task.destroy(),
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
    if (document) {
      tellPage(current);
    }
  }, [document, current]);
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
        cursor: isEnlarged ? "zoom-out" : "zoom-in",
        ...(isContinuous
          ? { overflow: "auto" }
          : {
              display: "flex",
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
            style={
              isContinuous
                ? { position: "relative", width, marginBottom: 8 }
                : {
                    position: "relative",
                    flex: "0 0 100%",
                    display: "flex",
                    overflow: "auto",
                    scrollSnapAlign: "start",
                    scrollSnapStop: "always"
                  }
            }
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
                  isNear={Math.abs(number - current) <= 1}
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
