import { type Course, nextCourse, type SheetEvent } from "./sheetCourse";

const risen: ReadonlyArray<SheetEvent> = ["ask", "rise", "moved"];

it.each<[string, ReadonlyArray<SheetEvent>, Course]>([
  ["opens", risen, "open"],
  ["grows with its content", [...risen, "rise", "moved"], "open"],
  ["must have moved before it can be closed", ["ask", "close", "rise"], "called off"],
  ["closes once it has moved", ["ask", "close", "rise", "moved"], "closing"],
  ["stays after a change of mind", ["ask", "close", "ask", "rise", "moved"], "open"],
  ["is gone", [...risen, "fall", "gone"], "closed"],
  ["goes with its screen before it has risen", ["ask", "rise", "gone", "moved"], "closed"],
  ["is caught on its way down", [...risen, "fall", "rise", "moved"], "open"],
  ["is wanted again while it closes", [...risen, "close", "ask", "fall"], "asked again"],
  ["isn't open for a late step", [...risen, "rise", "fall", "ask", "moved"], "asked again"],
  ["closes after a second change of mind", [...risen, "close", "ask", "close"], "closing"]
])("a sheet %s", (_, events, course) => {
  expect(events.reduce(nextCourse, "closed")).toBe(course);
});
