import { Children, Fragment, type ReactElement } from "react";
import { Divider } from "@/design/Divider";
import { DSComponentViewerBox } from "./viewerBoxes";

interface SampleRowsProps {
  name: string;
  children: ReactElement | ReadonlyArray<ReactElement>;
}

/** Rows as they stand in a list. */
export const SampleRows = ({ name, children }: SampleRowsProps) => (
  <DSComponentViewerBox name={name}>
    {(Children.toArray(children) as Array<ReactElement>).map((row, index) => (
      <Fragment key={row.key}>
        {index > 0 && <Divider />}
        {row}
      </Fragment>
    ))}
  </DSComponentViewerBox>
);
