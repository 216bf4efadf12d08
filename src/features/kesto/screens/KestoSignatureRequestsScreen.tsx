import { FlatList, StyleSheet } from "react-native";
import * as pot from "@/core/pot";
import { ZelvoVisualCostants } from "@/design/constants";
import { H2 } from "@/design/Text";
import {
  GenericErrorComponent,
  OutdatedAppComponent
} from "@/features/kesto/components/ErrorComponent";
import { SignatureRequestItem } from "@/features/kesto/components/SignatureRequestItem";
import { useKestoSupportRequest } from "@/features/kesto/hooks/useKestoSupportRequest";
import { isKestoEnabledSelector } from "@/features/kesto/store/kesto";
import { kestoEndRequest, kestoSignaturesListRequest } from "@/features/kesto/store/kestoActions";
import {
  kestoSignaturesListRequestSelector,
  kestoSignaturesListSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const SignatureRequests = () => {
  const dispatch = useZelvoDispatch();
  const list = useZelvoSelector(kestoSignaturesListRequestSelector);
  const requests = useZelvoSelector(kestoSignaturesListSelector);
  const askSupport = useKestoSupportRequest();
  const load = () => void dispatch(kestoSignaturesListRequest.request());
  useOnFirstRender(load);

  if (pot.isError(list)) {
    return <GenericErrorComponent isHeaderVisible retry assistance onPress={load} />;
  }
  return (
    <LoadingSpinnerOverlay isLoading={pot.isLoading(list)}>
      <FlatList
        data={requests}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SignatureRequestItem item={item} onPress={() => askSupport(item.id)} />
        )}
        ListHeaderComponent={
          <H2 role="heading" style={styles.title}>
            {I18n.t("features.kesto.requests.title")}
          </H2>
        }
        contentContainerStyle={styles.content}
      />
    </LoadingSpinnerOverlay>
  );
};

/** What public bodies have asked the citizen to sign; a press asks the support desk about one of them. */
export const KestoSignatureRequestsScreen = () => {
  const dispatch = useZelvoDispatch();
  const isEnabled = useZelvoSelector(isKestoEnabledSelector);
  useHeaderSecondLevel({
    title: I18n.t("features.kesto.requests.header"),
    contextualHelp: emptyContextualHelp,
    supportRequest: true
  });
  return isEnabled ? (
    <SignatureRequests />
  ) : (
    <OutdatedAppComponent isHeaderVisible onPress={() => dispatch(kestoEndRequest())} />
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault },
  title: { marginBottom: 16 }
});
