import type { ComponentProps } from "react";
import { Skeleton as DesignSkeleton } from "@/design/Skeleton";

/** Stands where a value of an initiative is about to come. */
export const Skeleton = (box: Pick<ComponentProps<typeof DesignSkeleton>, "width" | "height">) => (
  <DesignSkeleton {...box} radius={4} />
);
