import { Children, Fragment, isValidElement, type PropsWithChildren } from "react";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ContentWrapper } from "@/design/Stack";

/** A section of a service's page: rows under a title. */
export const ServiceDetailsRows = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <ContentWrapper>
    <ListItemHeader label={title} />
    {Children.toArray(children)
      .filter(isValidElement)
      .map((row, index) => (
        <Fragment key={row.key}>
          {index > 0 && <Divider />}
          {row}
        </Fragment>
      ))}
  </ContentWrapper>
);
