export interface Tuple2<A, B> {
  readonly e1: A;
  readonly e2: B;
}
export const Tuple2 = <A, B>(e1: A, e2: B): Tuple2<A, B> => ({ e1, e2 });

export interface Tuple3<A, B, C> {
  readonly e1: A;
  readonly e2: B;
  readonly e3: C;
}
export const Tuple3 = <A, B, C>(e1: A, e2: B, e3: C): Tuple3<A, B, C> => ({ e1, e2, e3 });
