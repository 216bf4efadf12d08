/*
 * Checks the number, closing and range of the random places that drive the drifting background.
 */
import { generateRandomSvgMovement } from "./cardBackground";

// A fraction is rounded down before the first place is repeated at the end: 2.7 gives 2 places and
// so 3. Zero and negative counts give an empty string with nothing to repeat.
it.each([
  [12, 13],
  [2.7, 3],
  [0, 0],
  [-3, 0]
])("%d random places make a way of %d that ends where it begins", (count, length) => {
  const movement = generateRandomSvgMovement(count, { x: 80, y: -100 }, { x: 100, y: 50 });
  // The string ends with ";", so the last piece of the split is empty and is cut off.
  const places = movement.split(";").slice(0, -1);
  expect(places).toHaveLength(length);
  expect(places.at(-1)).toBe(places[0]);
  for (const place of places) {
    const [x = Number.NaN, y = Number.NaN] = place.split(" ").map(Number);
    // The first point's coordinates never come up: between 80 and 100 the results run from 81 to
    // 100, hence `>` on one side and `<=` on the other. A missing coordinate is NaN and fails
    // every comparison.
    expect(x > 80 && x <= 100 && y > -100 && y <= 50).toBe(true);
  }
});
