/** What a finger draws on the simulated phone, or the mouse in its place. */

/** how far it must go before it is no press any more */
const SLOP = 8;

export interface Drag {
  readonly target: Element;
  /** where it began */
  readonly x: number;
  readonly dx: number;
  readonly dy: number;
}

export interface DragFollower {
  readonly move: (drag: Drag) => void;
  readonly end: (drag: Drag) => void;
}

const kinds = {
  mouse: { down: "mousedown", move: "mousemove", up: "mouseup", cancel: undefined },
  touch: { down: "touchstart", move: "touchmove", up: "touchend", cancel: "touchcancel" }
} as const;

const pointOf = (event: Event): { clientX: number; clientY: number } | undefined =>
  event instanceof MouseEvent ? event : (event as TouchEvent).changedTouches[0];

/** The browser takes the end of a drag within one element for a press on it. */
const swallowClick = () => {
  const over = new AbortController();
  const swallow = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  window.addEventListener("click", swallow, { capture: true, signal: over.signal });
  setTimeout(() => over.abort());
};

/** `take` is asked once for each drag, as soon as it has a direction. */
export const followDrags = (
  element: HTMLElement,
  by: ReadonlyArray<keyof typeof kinds>,
  take: (drag: Drag) => DragFollower | undefined
): (() => void) => {
  const gone = new AbortController();
  const begin = (down: Event, { move, up, cancel }: (typeof kinds)[keyof typeof kinds]) => {
    const { target } = down;
    const from = pointOf(down);
    const isOther = down instanceof MouseEvent && down.button !== 0;
    if (!from || isOther || !(target instanceof Element) || target.closest("input, textarea")) {
      return;
    }
    const lifted = new AbortController();
    const signal = AbortSignal.any([lifted.signal, gone.signal]);
    let follower: DragFollower | undefined;
    const dragOf = (event: Event): Drag => {
      const { clientX, clientY } = pointOf(event) ?? from;
      const x = from.clientX;
      return { target, x, dx: clientX - x, dy: clientY - from.clientY };
    };
    const onMove = (event: Event) => {
      const drag = dragOf(event);
      if (!follower) {
        if (Math.hypot(drag.dx, drag.dy) < SLOP) {
          return;
        }
        follower = take(drag);
        if (!follower) {
          lifted.abort();
          return;
        }
      }
      getSelection()?.removeAllRanges();
      follower.move(drag);
    };
    const onUp = (event: Event) => {
      lifted.abort();
      if (follower) {
        swallowClick();
        follower.end(dragOf(event));
      }
    };
    const onCancel = (event: Event) => {
      lifted.abort();
      follower?.end({ ...dragOf(event), dx: 0, dy: 0 });
    };
    window.addEventListener(move, onMove, { signal, passive: true });
    window.addEventListener(up, onUp, { signal });
    if (cancel) {
      // the system has taken the finger over, as for a gesture of its own
      window.addEventListener(cancel, onCancel, { signal });
    }
  };
  for (const kind of by) {
    const { down } = kinds[kind];
    element.addEventListener(down, event => begin(event, kinds[kind]), {
      signal: gone.signal,
      passive: true
    });
  }
  return () => gone.abort();
};
