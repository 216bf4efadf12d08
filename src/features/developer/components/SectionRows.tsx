import { Children, Fragment, type PropsWithChildren } from "react";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";

/** The rows of one title; a child that is false stands for none. */
export const SectionRows = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <>
    <ListItemHeader label={title} />
    {Children.toArray(children).map((row, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: only tells whether a divider comes first
      <Fragment key={index}>
        {index > 0 && <Divider />}
        {row}
      </Fragment>
    ))}
  </>
);
