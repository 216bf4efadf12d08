/** The activation of the legal notifications. */
export type KorvelState = Readonly<Record<string, never>>;

const initialState: KorvelState = {};

export const korvelReducer = (state: KorvelState = initialState): KorvelState => state;
