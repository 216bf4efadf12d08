import { movedPlace } from "./PanAndZoom";

const frame = { width: 300, height: 600 };
const whole = { scale: 1, x: 0, y: 0 };

it("a picture grows around the fingers, and never leaves its frame", () => {
  const corner = { x: -150, y: -300 };
  const doubled = movedPlace(whole, frame, { factor: 2, around: corner });
  expect(doubled).toEqual({ scale: 2, x: 150, y: 300 });
  expect(movedPlace(doubled, frame, { dx: 50, dy: -100 })).toEqual({ scale: 2, x: 150, y: 200 });
  expect(movedPlace(doubled, frame, { factor: 0.1 })).toEqual(whole);
  expect(movedPlace(whole, frame, { dx: 50 })).toEqual(whole);
});
