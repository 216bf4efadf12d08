/** What happened last in an initiative, and the way to all of it. */
import { Fragment, type PropsWithChildren } from "react";
import { View } from "react-native";
import * as pot from "@/core/pot";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { TimelineOperationListItem } from "@/features/varek/components/timeline/TimelineOperationListItem";
import { useTimelineDetailsBottomSheet } from "@/features/varek/components/timeline/useTimelineDetailsBottomSheet";
import { useOverInitiative } from "@/features/varek/hooks/useOverInitiative";
import { latestOperations, varekLatestOperationsSelector } from "@/features/varek/store/initiative";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { H3, LabelSmall, Link } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { NotLoaded } from "@/ui/NotLoaded";

const DEFAULT_SIZE = 3;

const Section = ({ onShowAll, children }: PropsWithChildren<{ onShowAll?: () => void }>) => (
  <View>
    <VSpacer size={24} />
    <View style={[ZelvoStyles.rowSpaceBetween, { alignItems: "center", columnGap: 16 }]}>
      <H3 role="heading" style={{ flexShrink: 1 }}>
        {I18n.t("varek.initiative.details.initiativeDetailsScreen.configured.yourOperations")}
      </H3>
      <Link onPress={onShowAll} style={{ flexShrink: 0 }}>
        {I18n.t("varek.initiative.details.initiativeDetailsScreen.configured.settings.showMore")}
      </Link>
    </View>
    <VSpacer size={8} />
    {children}
  </View>
);

const LoadingRows = ({ size }: { size: number }) =>
  Array.from({ length: size }, (_, row) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
    <Fragment key={row}>
      {row > 0 && <Divider />}
      <TimelineOperationListItem isLoading />
    </Fragment>
  ));

export const InitiativeTimelineComponentSkeleton = ({ size = DEFAULT_SIZE }: { size?: number }) => (
  <Section>
    <LoadingRows size={size} />
  </Section>
);

export const InitiativeTimelineComponent = ({
  initiativeId,
  size = DEFAULT_SIZE
}: {
  initiativeId: string;
  size?: number;
}) => {
  const dispatch = useZelvoDispatch();
  const latest = useZelvoSelector(varekLatestOperationsSelector);
  const hasFailed = useUntilLoaded(pot.isError(latest), pot.isLoading(latest));
  const operations = pot.toUndefined(latest);
  const { present, bottomSheet } = useTimelineDetailsBottomSheet(initiativeId);
  const openOver = useOverInitiative();
  const onGround = useGroundColors();
  return (
    <Section
      onShowAll={() =>
        openOver({ screen: VarekDetailsRoutes.VAREK_DETAILS_TIMELINE, params: { initiativeId } })
      }
    >
      {!operations &&
        (hasFailed ? (
          <NotLoaded onRetry={() => dispatch(latestOperations(initiativeId).request())} />
        ) : (
          <LoadingRows size={size} />
        ))}
      {operations?.length === 0 && (
        <LabelSmall weight="Regular" color={onGround("bluegrey")}>
          {I18n.t(
            "varek.initiative.details.initiativeDetailsScreen.configured.yourOperationsSubtitle"
          )}
        </LabelSmall>
      )}
      {operations?.slice(0, size).map((operation, row) => (
        <Fragment key={operation.operationId}>
          <TimelineOperationListItem operation={operation} onPress={() => present(operation)} />
          {row < size - 1 && <Divider />}
        </Fragment>
      ))}
      {bottomSheet}
    </Section>
  );
};
