/**
 * The system's dialogs stand over whatever the app shows, the prompt for the unlock code included, and a phone
 * closes none for it. So nobody answers one while that prompt is due: the question is asked again after it.
 * Android shows one dialog at a time, and closes it when another one comes: that question is asked again too.
 */
import type { AlertService } from "@/platform/types";

type Question = () => void;

/** for the unlock, and then each for the answer to the one before it */
let waiting: Array<Question> = [];
let isHeld = false;
/** the last one that was opened, until its answer */
let newest: Question | undefined;
/** counts the sessions: what was asked in an earlier one is over */
let session = 0;

const askNext = () => {
  if (!isHeld && !newest) {
    waiting.shift()?.();
  }
};

export const holdAlerts = () => {
  isHeld = true;
};

export const releaseAlerts = () => {
  if (isHeld) {
    isHeld = false;
    // Android forgets some of them with the screen that they stood over
    newest = undefined;
    askNext();
  }
};

/** The session has ended: who has the app in front of them next may be somebody else. */
export const dropAlerts = () => {
  session += 1;
  waiting = [];
};

/** `open`: the phone's own way to show a dialog */
export const holdable = (open: AlertService["show"]): AlertService => ({
  show: (title, message, given = [], { isForAnyone = false, ...options } = {}) => {
    // a list without buttons would leave Android's dialog without a way out
    const buttons = given.length > 0 ? given : [{ text: "OK" }];
    const askedIn = session;
    const mustWait = () => isHeld && !isForAnyone;
    const answered = (act?: () => void) => () => {
      newest = undefined;
      if (mustWait()) {
        waiting.push(ask);
        return;
      }
      if (askedIn === session) {
        act?.();
      }
      askNext();
    };
    const dismissed = answered(options.onDismiss);
    const ask = () => {
      if (mustWait()) {
        waiting.push(ask);
      } else if (askedIn !== session) {
        askNext();
      } else {
        newest = ask;
        open(
          title,
          message,
          buttons.map(button => ({ ...button, onPress: answered(button.onPress) })),
          {
            ...options,
            onDismiss: () => {
              if (newest && newest !== ask) {
                waiting.push(ask);
              } else {
                dismissed();
              }
            }
          }
        );
      }
    };
    ask();
  }
});
