/** Accesses to external services. */
export type FimsState = Readonly<Record<string, never>>;

const initialState: FimsState = {};

export const fimsReducer = (state: FimsState = initialState): FimsState => state;
