/** points between the items of a grid */
export const gapBetweenItemsInAGrid = 8;
