/** Asks the local backends to behave in a certain way. */
const control = (path: string, method: "POST" | "DELETE" | "GET", body?: object) =>
  fetch(`/__control/${path}`, {
    method,
    ...(body && {
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(body)
    })
  });

const onApp = { path: "/api/*" };

export const faults = {
  Slow: { ...onApp, kind: "slow", delayMs: 12_000 },
  "401": { ...onApp, kind: "status", status: 401 },
  "429": { ...onApp, kind: "status", status: 429, headers: { "Retry-After": "10" } },
  "500": { ...onApp, kind: "status", status: 500 },
  Offline: { path: "/*", kind: "offline" }
};

/** Takes the place of the one before; none: all is well again. */
export const setFault = async (fault?: object) => {
  await control("faults", "DELETE");
  if (fault) {
    await control("faults", "POST", fault);
  }
};

export const expireSessions = () => control("sessions/expire", "POST");
export const startOver = () => control("reset", "POST");

interface Sessions {
  readonly sessions: ReadonlyArray<{ readonly fiscalCode: string }>;
}

/** A message arrives for who logged in last. */
export const sendMessage = async (): Promise<{ id: string; subject: string }> => {
  const { sessions }: Sessions = await (await control("state", "GET")).json();
  const citizen = sessions.at(-1)?.fiscalCode;
  return (await control("messages", "POST", { citizen })).json();
};
