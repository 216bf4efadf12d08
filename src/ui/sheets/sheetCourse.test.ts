import { type Course, nextCourse, type SheetEvent } from "./sheetCourse";

const risen: ReadonlyArray<SheetEvent> = ["ask", "moved"];

it.each<[string, ReadonlyArray<SheetEvent>, Course]>([
  ["opens", risen, "open"],
  ["grows with its content", [...risen, "moved"], "open"],
  ["must have moved before it can be closed", ["ask", "close"], "called off"],
  ["closes once it has moved", ["ask", "close", "moved"], "closing"],
  ["stays after a change of mind", ["ask", "close", "ask", "moved"], "open"],
  ["is gone", [...risen, "fall", "gone"], "closed"],
  ["goes with its screen before it has risen", ["ask", "gone", "moved"], "closed"],
  ["is wanted again while it closes", [...risen, "close", "ask", "fall"], "asked again"],
  ["isn't open for a late step", [...risen, "fall", "ask", "moved"], "asked again"],
  ["closes after a second change of mind", [...risen, "close", "ask", "close"], "closing"]
])("a sheet %s", (_, events, course) => {
  expect(events.reduce(nextCourse, "closed")).toBe(course);
});
