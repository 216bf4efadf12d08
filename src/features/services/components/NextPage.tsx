import type { PropsWithChildren } from "react";
import { VSpacer } from "@/design/Spacers";

/** Below the last row: the placeholders of a page that is loading. */
export const NextPage = ({ isLoading, children }: PropsWithChildren<{ isLoading: boolean }>) => (
  <>
    {isLoading && children}
    <VSpacer size={16} />
  </>
);
