import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { ZelvoVisualCostants } from "@/design/constants";
import type { UIMessage } from "@/features/messages/store/message";
import { loadThirdPartyMessage } from "@/features/messages/store/messagesActions";
import { thirdPartyFromIdSelector } from "@/features/messages/store/thirdParty";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import { NotLoaded } from "@/ui/NotLoaded";

/** Stands in the place of what the sender keeps, as long as it isn't there. */
export const MissingContent = ({
  message: { id, serviceId, category }
}: {
  message: UIMessage;
}) => {
  const dispatch = useZelvoDispatch();
  const isLoading = useZelvoSelector(state => pot.isLoading(thirdPartyFromIdSelector(state, id)));
  const load = () => dispatch(loadThirdPartyMessage.request({ id, serviceId, tag: category.tag }));
  const [hasFailed, retry] = useFailedLoad(!isLoading, isLoading, load);
  return hasFailed ? (
    <NotLoaded onRetry={retry} />
  ) : (
    <View style={styles.lines}>
      <LoadingSkeleton lines={2} />
    </View>
  );
};

const styles = StyleSheet.create({
  lines: { paddingVertical: ZelvoVisualCostants.appMarginDefault / 2 }
});
