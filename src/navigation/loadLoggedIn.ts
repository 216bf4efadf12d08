type LoggedIn = typeof import("./loggedIn");

let loaded: LoggedIn | undefined;

/** Each start costs the same however many features there are: theirs is one script, which the startup loads once there is a session. */
export const loadLoggedIn = async (): Promise<LoggedIn> => {
  loaded ??= await import("./loggedIn");
  return loaded;
};

export const loadedLoggedIn = () => loaded;
