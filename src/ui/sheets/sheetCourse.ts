/**
 * "asked": it will rise, which takes a moment. "called off": closed before it rose; it rises all the same, and
 * closes then. "asked again": while it closes; it rises once it is gone.
 */
export type Course = "closed" | "asked" | "called off" | "open" | "closing" | "asked again";

/** "ask" and "close" are what the app wants, the others what the sheet does. */
export type SheetEvent = "ask" | "close" | "moved" | "fall" | "gone";

const courses: Record<Course, Partial<Record<SheetEvent, Course>>> = {
  closed: { ask: "asked" },
  asked: { close: "called off", moved: "open", fall: "closing" },
  "called off": { ask: "asked", moved: "closing", fall: "closing" },
  open: { close: "closing", fall: "closing" },
  closing: { ask: "asked again" },
  "asked again": { close: "closing" }
};

/** What an event makes of a sheet; one that isn't named changes nothing. */
export const nextCourse = (course: Course, event: SheetEvent): Course =>
  event === "gone" ? "closed" : (courses[course][event] ?? course);
