/** Status bar and navigation, in black or white, whichever shows on what lies below. */
import { shownOutside } from "@/platform/links";
import { moveAppTo } from "@/platform/simulated/phone";
import { goBack } from "./back";
import { shortTime, useClock } from "./Clock";
import { useSystem } from "./useSystem";

const drawing = (width: number, height: number, content: string) =>
  `url("data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`
  )}")`;

const signal = [0, 1, 2, 3]
  .map(bar => `<rect x="${bar * 5}" y="${9 - bar * 3}" width="3" height="${3 + bar * 3}" rx="1"/>`)
  .join("");
const noSignal = `<path d="M3 1l11 11M14 1L3 12" stroke="#000" stroke-width="2" stroke-linecap="round"/>`;
const battery = `<rect x="26.6" y=".6" width="21" height="10.8" rx="3.2" fill="none" stroke="#000" stroke-width="1.2"/><rect x="28.6" y="2.6" width="14" height="6.8" rx="1.6"/><rect x="48.8" y="4" width="1.6" height="4" rx=".8"/>`;

const time = (text: string) =>
  drawing(
    44,
    14,
    `<text y="11.5" font-family="system-ui,sans-serif" font-size="13" font-weight="600">${text}</text>`
  );

const arrow = drawing(
  16,
  16,
  `<path d="M12.5 2.5v11L3 8z" fill="none" stroke="#000" stroke-width="1.8" stroke-linejoin="round"/>`
);
const circle = drawing(
  16,
  16,
  `<circle cx="8" cy="8" r="5.6" fill="none" stroke="#000" stroke-width="1.8"/>`
);

const Ink = ({ mask, width, height }: { mask: string; width: number; height: number }) => (
  <i className="system-ink" style={{ width, height, maskImage: mask }} />
);

/** Takes some points of the page's margin, where nothing but its ground shows, and spreads them. */
const PageGround = () => (
  <svg className="system-ground" aria-hidden>
    <filter
      id="page-ground"
      x="0"
      y="0"
      width="1"
      height="1"
      primitiveUnits="userSpaceOnUse"
      colorInterpolationFilters="sRGB"
    >
      <feOffset x="4" y="0" width="8" height="16" />
      <feTile />
      {/* blurs the tiles' seams, and lines that scroll by */}
      <feGaussianBlur stdDeviation="8" />
      <feComponentTransfer>
        <feFuncA type="linear" slope="0" intercept="1" />
      </feComponentTransfer>
    </filter>
  </svg>
);

export const Bars = () => {
  const { os, insets, isOnline, texts } = useSystem();
  const now = shortTime(useClock());
  const goHome = () => {
    shownOutside.set(undefined);
    moveAppTo("background");
  };
  return (
    <>
      {insets.top > 0 && (
        <div className="system-status" style={{ height: insets.top }} aria-hidden>
          <Ink mask={time(now)} width={44} height={14} />
          <Ink
            mask={drawing(51, 12, (isOnline ? signal : noSignal) + battery)}
            width={51}
            height={12}
          />
        </div>
      )}
      {insets.bottom > 0 && (
        <div className="system-keys" style={{ height: insets.bottom }}>
          {os === "android" ? (
            <>
              <PageGround />
              <button type="button" aria-label={texts.back} onClick={goBack}>
                <Ink mask={arrow} width={16} height={16} />
              </button>
              <button type="button" aria-label={texts.home} onClick={goHome}>
                <Ink mask={circle} width={16} height={16} />
              </button>
            </>
          ) : (
            <button type="button" aria-label={texts.home} onClick={goHome}>
              <i className="system-ink system-indicator" />
            </button>
          )}
        </div>
      )}
    </>
  );
};
