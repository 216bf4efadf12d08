export const ZelvoStyleVariables = {
  /** below a pictogram that heads a text */
  defaultSpaceBetweenPictogramAndText: 24,
  /** kept free for a switch at the end of a row */
  switchWidth: 51
} as const;
