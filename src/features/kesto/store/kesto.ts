/** The signature requests. */
export type KestoState = Readonly<Record<string, never>>;

const initialState: KestoState = {};

export const kestoReducer = (state: KestoState = initialState): KestoState => state;
