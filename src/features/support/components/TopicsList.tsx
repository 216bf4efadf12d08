import { Fragment } from "react";
import type { ZendeskSubCategory } from "@/api/content/zendesk";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ContentWrapper } from "@/design/Stack";
import { descriptionOf } from "@/features/support/desk";

interface TopicsListProps<Topic> {
  topics: ReadonlyArray<Topic>;
  onChoose: (topic: Topic) => void;
}

export const TopicsList = <Topic extends ZendeskSubCategory>({
  topics,
  onChoose
}: TopicsListProps<Topic>) => (
  <ContentWrapper>
    {topics.map((topic, index) => (
      <Fragment key={topic.value}>
        {index > 0 && <Divider />}
        <ListItemNav value={descriptionOf(topic)} onPress={() => onChoose(topic)} />
      </Fragment>
    ))}
  </ContentWrapper>
);
