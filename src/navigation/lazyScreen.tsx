import { type ComponentType, lazy, type ReactElement, Suspense } from "react";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

/** A screen whose code is loaded when it is first shown. */
export const lazyScreen = <Name extends string>(
  load: () => Promise<{ [K in Name]: ComponentType }>,
  name: Name
) => lazy(async () => ({ default: (await load())[name] }));

/** What a navigator shows around each of its screens. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<LoadingSpinnerOverlay isLoading loadingOpacity={1} />}>{children}</Suspense>
);
