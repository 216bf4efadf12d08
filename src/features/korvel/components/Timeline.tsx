/** The states that a notification has gone through, the latest first. */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Alert } from "@/design/Alert";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useTextScale, useZelvoTheme } from "@/design/contexts";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { VSpacer } from "@/design/Spacers";
import { Caption, H6 } from "@/design/Text";
import { trackKorvelShowTimeline, trackKorvelTimelineExternal } from "@/features/korvel/analytics";
import type { KorvelMessage } from "@/features/korvel/api/notification";
import {
  getNotificationStatusInfo,
  notificationStatusToTimelineStatus,
  type TimelineStatus
} from "@/features/korvel/notificationStatus";
import { korvelFrontendUrlSelector } from "@/features/korvel/store/korvel";
import { formatDateAsDay, formatDateAsMonth } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { handleItemOnPress } from "@/navigation/links/openLink";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

interface TimelineItem {
  readonly day: string;
  readonly month: string;
  readonly time: string;
  readonly description: string;
  readonly status: TimelineStatus;
}

type History = KorvelMessage["notificationStatusHistory"];

const timelineItems = (history: History): ReadonlyArray<TimelineItem> =>
  history
    .map(({ activeFrom, status }) => ({
      day: formatDateAsDay(activeFrom),
      month: formatDateAsMonth(activeFrom),
      time: localeDateFormat(activeFrom, I18n.t("global.dateFormats.timeFormat")),
      description: getNotificationStatusInfo(status),
      status: notificationStatusToTimelineStatus(status)
    }))
    .reverse();

/** what stays free above the sheet */
const ABOVE_SHEET = 122;
const SHEET_HEIGHT = 292;
const STATE_HEIGHT = 70;
/** as many as there should be in sight */
const VISIBLE_STATES = 3;

export const TimelineListItem = ({ history }: { history: History }) => {
  const { height } = useWindowDimensions();
  const frontendUrl = useZelvoSelector(korvelFrontendUrlSelector);
  const title = I18n.t("features.korvel.details.timeline.menuTitle");
  const info = (
    <Alert
      variant="info"
      content={I18n.t("features.korvel.details.timeline.newInfo")}
      {...(frontendUrl && {
        action: I18n.t("features.korvel.details.timeline.goToKorvel"),
        onPress: () => {
          trackKorvelTimelineExternal();
          handleItemOnPress(frontendUrl)();
        }
      })}
    />
  );
  const highest = height - ABOVE_SHEET;
  // on a small phone a fixed info would leave hardly any room for the states: there it follows them
  const isInfoFixed =
    highest >= SHEET_HEIGHT + STATE_HEIGHT * Math.min(history.length, VISIBLE_STATES);
  const { present, bottomSheet } = useZelvoBottomSheetModal({
    title,
    snapPoint: [Math.min(highest, SHEET_HEIGHT + STATE_HEIGHT * history.length)],
    component: (
      <>
        <Timeline data={timelineItems(history)} />
        {!isInfoFixed && <View style={styles.lastInfo}>{info}</View>}
      </>
    ),
    footer: isInfoFixed && <View style={styles.info}>{info}</View>
  });
  return (
    <>
      <ListItemAction
        variant="primary"
        icon="history"
        label={title}
        onPress={() => {
          trackKorvelShowTimeline();
          present();
        }}
      />
      {bottomSheet}
    </>
  );
};

const dots = {
  viewed: "success-500",
  effective: "info-500",
  unreachable: "error-500",
  cancelled: "warning-500",
  default: "grey-300"
} as const satisfies Record<TimelineStatus, ZelvoColor>;

export const Timeline = ({ data = [] }: { data?: ReadonlyArray<TimelineItem> }) => {
  const theme = useZelvoTheme();
  const dateWidth = DATE_WIDTH * useTextScale();
  const line = (isVisible: boolean) => <View style={[styles.line, !isVisible && styles.hidden]} />;
  return data.map(({ day, month, time, description, status }, index) => {
    const isFirst = index === 0;
    const isLast = index === data.length - 1;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a state is its place in the history
      <View key={index} accessible style={styles.row}>
        <View style={[styles.date, { width: dateWidth }]}>
          <H6 color={theme["textBody-tertiary"]}>{day}</H6>
          <Caption color={theme["textBody-tertiary"]}>{month}</Caption>
        </View>
        <View style={styles.track}>
          {line(!isFirst)}
          <View
            style={[
              styles.dot,
              { backgroundColor: ZelvoColors[dots[status]] },
              !isFirst &&
                !isLast && {
                  borderWidth: 1.5,
                  borderColor: ZelvoColors[theme["appBackground-primary"]]
                }
            ]}
          />
          {line(!isLast)}
        </View>
        <View style={styles.texts}>
          <H6 color={theme["textBody-tertiary"]}>{description}</H6>
          <VSpacer size={4} />
          <Caption color={theme["textBody-tertiary"]}>{time}</Caption>
        </View>
      </View>
    );
  });
};

const DATE_WIDTH = 30;
const DOT_SIZE = 14;

const styles = StyleSheet.create({
  info: {
    paddingTop: ZelvoVisualCostants.appMarginDefault,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  lastInfo: { paddingTop: ZelvoVisualCostants.appMarginDefault },
  // rows touch, and the line fills each from edge to edge: it has no gap however tall the texts are
  row: { flexDirection: "row", columnGap: 12 },
  date: { alignItems: "center", justifyContent: "center" },
  track: { alignItems: "center" },
  line: { flex: 1, width: 2, backgroundColor: ZelvoColors.bluegreyLight },
  hidden: { opacity: 0 },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
  texts: { flex: 1, justifyContent: "center", paddingVertical: 12 }
});
