import type { PropsWithChildren } from "react";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

/** What a sign-in shows while it can be called off. */
export const FlowScreenContent = ({
  onAbort,
  children
}: PropsWithChildren<{ onAbort: () => void }>) => {
  useHeaderSecondLevel({ title: "", goBack: onAbort, supportRequest: true });
  return children;
};
