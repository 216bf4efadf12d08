import {
  type PropsWithChildren,
  type ReactElement,
  startTransition,
  useEffect,
  useState
} from "react";
import { VStack } from "@/design/Stack";
import { TileGrid } from "./assetBoxes";
import { SampleSection } from "./sections";

/** As many as fill a screen. */
const TILES_AT_ONCE = 24;

export interface TileSection {
  title?: string;
  tiles: ReadonlyArray<ReactElement>;
}

interface TileSectionsProps {
  gutter: number;
  sections: ReadonlyArray<TileSection>;
}

/** Hundreds of drawings: the page opens with the first ones, and scrolls while the others are drawn. */
export const TileSections = ({
  gutter,
  sections,
  children
}: PropsWithChildren<TileSectionsProps>) => {
  const [drawn, setDrawn] = useState(TILES_AT_ONCE);
  const starts = [0];
  for (const { tiles } of sections) {
    starts.push((starts.at(-1) ?? 0) + tiles.length);
  }
  const total = starts.at(-1) ?? 0;
  useEffect(() => {
    if (drawn < total) {
      const frame = requestAnimationFrame(() =>
        startTransition(() => setDrawn(drawn + TILES_AT_ONCE))
      );
      return () => cancelAnimationFrame(frame);
    }
  }, [drawn, total]);
  return (
    <VStack space={40}>
      {sections.map(({ title, tiles }, index) => {
        const room = drawn - (starts[index] ?? 0);
        return (
          room > 0 && (
            <SampleSection key={title ?? ""} title={title}>
              <TileGrid gutter={gutter}>{tiles.slice(0, room)}</TileGrid>
            </SampleSection>
          )
        );
      })}
      {drawn >= total && children}
    </VStack>
  );
};
