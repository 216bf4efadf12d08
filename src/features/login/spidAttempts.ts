/**
 * How often the citizen tried again since the last login. It outlives the page of one attempt: after some
 * failures the login goes on without the system's browser.
 */
let attempts = 0;

export const spidAttempts = {
  count: () => attempts,
  retry: () => {
    attempts += 1;
  },
  reset: () => {
    attempts = 0;
  }
};
