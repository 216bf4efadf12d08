import { FlatList, Modal } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import {
  profileFiscalCodeSelector,
  profileNameSurnameSelector
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { isLogoutRequested } from "@/session/store/authentication";
import { logoutRequest } from "@/session/store/authenticationActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";

export const ProfileMainScreen = () => {
  const dispatch = useZelvoDispatch();
  const name = useZelvoSelector(profileNameSurnameSelector);
  const fiscalCode = useZelvoSelector(profileFiscalCodeSelector);
  const isLeaving = useZelvoSelector(isLogoutRequested);
  const confirmLogout = () =>
    alert.show(I18n.t("profile.logout.alertTitle"), I18n.t("profile.logout.alertMessage"), [
      { text: I18n.t("global.buttons.cancel"), style: "cancel" },
      {
        text: I18n.t("profile.logout.exit"),
        onPress: () => dispatch(logoutRequest({ withApiCall: true }))
      }
    ]);
  const facts = [
    { label: I18n.t("profile.data.list.nameSurname"), value: name, icon: "profile" as const },
    {
      label: I18n.t("profile.data.list.fiscalCode"),
      value: fiscalCode,
      icon: "creditCard" as const
    }
  ];
  if (isLeaving) {
    // over the tabs too: on a bad network it takes half a minute
    return (
      <Modal>
        <LoadingScreenContent contentTitle={I18n.t("profile.logout.loading")} />
      </Modal>
    );
  }
  return (
    <FlatList
      contentContainerStyle={{ padding: ZelvoVisualCostants.appMarginDefault }}
      data={facts.filter(({ value }) => value)}
      keyExtractor={({ label }) => label}
      renderItem={({ item }) => <ListItemInfo {...item} />}
      ListFooterComponent={
        <ListItemAction
          variant="danger"
          icon="logout"
          label={I18n.t("profile.logout.menulabel")}
          onPress={confirmLogout}
        />
      }
    />
  );
};
