/** Who answers when the citizen wants to go back: the newest is asked first, until one has dealt with it. */
let handlers: ReadonlyArray<() => boolean> = [];

export const backHandlers = {
  add: (handler: () => boolean) => {
    const own = () => handler();
    handlers = [own, ...handlers];
    return () => {
      handlers = handlers.filter(other => other !== own);
    };
  },
  /** false when nobody has */
  ask: () => handlers.some(handler => handler()),
  clear: () => {
    handlers = [];
  }
};
