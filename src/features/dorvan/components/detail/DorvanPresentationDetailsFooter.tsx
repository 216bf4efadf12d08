import { memo } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { VSpacer } from "@/design/Spacers";
import {
  CREDENTIALS_MAP,
  trackCredentialDeleteProperties,
  trackDorvanCredentialDelete,
  trackWalletCredentialSupport
} from "@/features/dorvan/analytics";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { walletEntries } from "@/features/dorvan/store/dorvan";
import { dorvanCredentialsRemove } from "@/features/dorvan/store/dorvanActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { useZelvoStore } from "@/ui/hooks/store";
import { useStartSupportRequest } from "@/ui/hooks/useStartSupportRequest";
import { tellOnceStored } from "@/ui/storing";

/** What can be done about a document. */
export const DorvanPresentationDetailsFooter = memo(
  ({ credential }: { credential: StoredCredential }) => {
    const { dispatch, getState } = useZelvoStore();
    const navigation = useZelvoNavigation();
    const startSupportRequest = useStartSupportRequest({ faqCategories: [] });
    const tracked = CREDENTIALS_MAP[credential.credentialType];

    const handleRemoveCredential = () => {
      dispatch(dorvanCredentialsRemove(credential));
      void tellOnceStored(
        dispatch,
        walletEntries,
        I18n.t("features.dorvan.presentation.credentialDetails.toast.removed")
      );
      if (tracked) {
        void trackCredentialDeleteProperties(tracked, getState());
      }
      // while the question was open, a link may have led elsewhere
      if (navigation.isFocused()) {
        navigation.goBack();
      }
    };
    const askToRemove = () => {
      trackDorvanCredentialDelete(tracked);
      alert.show(
        I18n.t("features.dorvan.presentation.credentialDetails.dialogs.remove.title"),
        I18n.t("features.dorvan.presentation.credentialDetails.dialogs.remove.content"),
        [
          {
            text: I18n.t("features.dorvan.presentation.credentialDetails.dialogs.remove.confirm"),
            style: "destructive",
            onPress: handleRemoveCredential
          },
          { text: I18n.t("global.buttons.cancel"), style: "cancel" }
        ]
      );
    };
    return (
      <View style={ZelvoStyles.horizontalContentPadding}>
        <VSpacer size={8} />
        <ListItemAction
          variant="primary"
          icon="message"
          label={I18n.t("features.dorvan.presentation.credentialDetails.actions.requestAssistance")}
          onPress={() => {
            trackWalletCredentialSupport(tracked);
            startSupportRequest();
          }}
        />
        {credential.credentialType !== CredentialType.PID && (
          <ListItemAction
            variant="danger"
            icon="trashcan"
            label={I18n.t(
              "features.dorvan.presentation.credentialDetails.actions.removeFromWallet"
            )}
            onPress={askToRemove}
          />
        )}
      </View>
    );
  }
);
