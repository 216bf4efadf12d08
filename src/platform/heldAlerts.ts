/**
 * The system's dialogs stand over whatever the app shows, the prompt for the unlock code included, and a phone
 * closes none for it. So nobody answers one while that prompt is due: the question is asked again after it, if
 * its screen is still in front.
 * Android shows one dialog at a time, and closes it when another one comes: that question is asked again too.
 */
import { restPressedSpot } from "@/platform/hastyPresses";
import type { AlertService } from "@/platform/types";

type Question = () => void;

interface Waiting {
  readonly ask: Question;
  readonly drop?: () => void;
  /** over which it was open: elsewhere it has no sense */
  readonly screen?: unknown;
}

/** The unlock may lead to a tapped notification's message or a link's page, which opens right after it. */
const OPENING_MS = 100;

/** for the unlock, and then each for the answer to the one before it */
let waiting: Array<Waiting> = [];
let isHeld = false;
let release: ReturnType<typeof setTimeout> | undefined;
/** the last one that was opened, until its answer */
let newest: Question | undefined;
/** counts the sessions: what was asked in an earlier one is over */
let session = 0;
/** the last question of each name: those before it are over too */
const lastOf = new Map<string, Question>();
let screenInFront: () => unknown = () => undefined;

/** `find`: tells the screens apart */
export const locateAlerts = (find: typeof screenInFront) => {
  screenInFront = find;
};

const askNext = () => {
  if (!isHeld && !newest) {
    waiting.shift()?.ask();
  }
};

export const holdAlerts = () => {
  isHeld = true;
  clearTimeout(release);
  release = undefined;
};

const askAgain = () => {
  isHeld = false;
  release = undefined;
  // Android forgets some of them with the screen that they stood over
  newest = undefined;
  const here = screenInFront();
  const isLeft = ({ screen }: Waiting) => screen !== undefined && screen !== here;
  const left = waiting.filter(isLeft);
  waiting = waiting.filter(question => !isLeft(question));
  for (const { drop } of left) {
    drop?.();
  }
  askNext();
};

export const releaseAlerts = () => {
  if (isHeld) {
    release ??= setTimeout(askAgain, OPENING_MS);
  }
};

/** The session has ended: who has the app in front of them next may be somebody else. */
export const dropAlerts = () => {
  session += 1;
  waiting = [];
};

/** `open`: the phone's own way to show a dialog; `onceInFront`: waits until the phone would show it */
export const holdable = (
  open: AlertService["show"],
  onceInFront: (ask: Question) => void = ask => ask()
): AlertService => ({
  show: (title, message, given = [], { isForAnyone = false, id, ...options } = {}) => {
    // a list without buttons would leave Android's dialog without a way out
    const buttons = given.length > 0 ? given : [{ text: "OK" }];
    const askedIn = session;
    const isOver = () => askedIn !== session || (id !== undefined && lastOf.get(id) !== ask);
    const mustWait = () => isHeld && !isForAnyone;
    const wait = () => waiting.push({ ask, drop: options.onDismiss, screen: screenInFront() });
    const answered = (act?: () => void) => () => {
      newest = undefined;
      restPressedSpot();
      if (mustWait()) {
        wait();
        return;
      }
      if (!isOver()) {
        act?.();
      }
      askNext();
    };
    const dismissed = answered(options.onDismiss);
    const ask = () => onceInFront(askNow);
    const askNow = () => {
      if (mustWait()) {
        waiting.push({ ask });
      } else if (isOver()) {
        askNext();
      } else {
        newest = ask;
        // until it is there, a hasty second press would ask the same again
        restPressedSpot();
        open(
          title,
          message,
          buttons.map(button => ({ ...button, onPress: answered(button.onPress) })),
          {
            ...options,
            onDismiss: () => {
              if (newest && newest !== ask) {
                wait();
              } else {
                dismissed();
              }
            }
          }
        );
      }
    };
    if (id !== undefined) {
      lastOf.set(id, ask);
    }
    ask();
  }
});
