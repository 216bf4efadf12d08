import { View } from "react-native";
import { LabelSmall } from "@/design/Text";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { useGroundColors } from "@/ui/classic/theme";

interface LastUpdateProps {
  isLoading?: boolean;
  lastUpdateDate?: Date;
}

/** When the amounts were last counted. */
export const VarekInitiativeLastUpdateCounter = ({
  isLoading,
  lastUpdateDate
}: LastUpdateProps) => {
  const onGround = useGroundColors();
  return (
    <View style={{ alignItems: "center", padding: 16 }}>
      {isLoading ? (
        <Skeleton width={180} height={21} />
      ) : (
        lastUpdateDate && (
          <LabelSmall weight="Regular" color={onGround("bluegrey")} style={{ textAlign: "center" }}>
            {I18n.t("varek.initiative.details.initiativeDetailsScreen.configured.lastUpdated")}
            {format(lastUpdateDate, "DD/MM/YYYY, HH:mm")}
          </LabelSmall>
        )
      )}
    </View>
  );
};
