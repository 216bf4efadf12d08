/**
 * Whoever presses twice in haste means what lay there first, not what has come to the front since. So the spot
 * pressed last rests after each such change: a touch that begins there presses nothing.
 */

/** as long as a hasty finger takes to press again */
export const HASTE_MS = 400;
/** as far as it strays meanwhile: the next tab isn't much further */
const REACH = 25;

interface Spot {
  readonly x: number;
  readonly y: number;
}
/** "unseen": the phone doesn't tell where */
type Press = Spot | "unseen";

/** a change that comes later has another cause, also where the network is slow */
const MOST_UNTIL_CHANGE_MS = 3000;

let last: Press | undefined;
let lastAt = 0;
let resting: Press | undefined;
let restMs = HASTE_MS;
let end: ReturnType<typeof setTimeout> | undefined;
let exemptions = 0;
let isLastHeldOff = false;

const restFromNow = (ms: number) => {
  restMs = ms;
  clearTimeout(end);
  end = setTimeout(() => {
    resting = undefined;
  }, ms);
};

const isHasty = ({ x, y }: Spot) =>
  exemptions === 0 &&
  resting !== undefined &&
  (resting === "unseen" || Math.hypot(x - resting.x, y - resting.y) <= REACH);

/** A finger comes down, at this place of the window. False: it may scroll and swipe, but presses nothing. */
export const beginPress = (spot: Spot): boolean => {
  isLastHeldOff = isHasty(spot);
  if (isLastHeldOff) {
    if (resting !== "unseen") {
      // a finger that goes on drumming means none of these presses: the rest begins anew
      restFromNow(restMs);
      lastAt = Date.now();
    }
    return false;
  }
  last = spot;
  lastAt = Date.now();
  return true;
};

/** The finger is gone. A busy phone hands on all presses that have waited, before it draws what the first one does. */
export const endPress = () => {
  if (resting === undefined) {
    restFromNow(0);
    resting = last;
  }
};

/** For the phone's own controls, which a finger reaches all the same. */
export const isPressHeldOff = () => isLastHeldOff && exemptions === 0;

/** Where the next press comes, or came, isn't known: the whole screen rests after the change that follows. */
export const expectUnseenPress = () => {
  last = "unseen";
};

/** Something else has come to the front. */
export const restPressedSpot = () => {
  if (last === undefined || (last !== "unseen" && Date.now() - lastAt > MOST_UNTIL_CHANGE_MS)) {
    return;
  }
  restFromNow(HASTE_MS);
  resting = last;
  if (last === "unseen") {
    // of the whole screen one rest is enough
    last = undefined;
  }
};

/** For those who mean each press, until the returned function is called. */
export const countEachPress = () => {
  exemptions++;
  return () => {
    exemptions--;
  };
};
