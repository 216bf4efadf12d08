/** The terms, the consent to analytics, and what the citizen asks about their data, with how that stands. */
import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import { UserDataProcessingChoiceEnum, UserDataProcessingStatusEnum } from "@/api/backend/userData";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import {
  isRequestOpen,
  type UserDataProcessingState,
  userDataProcessingSelector
} from "@/features/profile/store/userDataProcessing";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const { DELETE, DOWNLOAD } = UserDataProcessingChoiceEnum;
type Request = UserDataProcessingState[typeof DELETE];

/** Tells when the newest load of the request has ended and the menu is in front. */
const useLoadEnd = (request: Request, onEnd: () => void) => {
  const before = useRef(request);
  const tell = useEffectEvent(onEnd);
  const onceInFront = useOnceInFront();
  useEffect(() => {
    const last = before.current;
    before.current = request;
    if (pot.isLoading(request)) {
      onceInFront();
    } else if (pot.isLoading(last) && !pot.isUpdating(request)) {
      onceInFront(() => tell());
    }
  }, [request, onceInFront]);
};

const showOldDownload = () =>
  alert.show(
    I18n.t("profile.main.privacy.exportData.alert.oldRequest"),
    I18n.t("profile.main.privacy.exportData.alert.confirmSubtitle"),
    [{ text: I18n.t("global.buttons.ok") }]
  );

const showOldRemoval = (withdraw: () => void) =>
  alert.show(
    I18n.t("profile.main.privacy.removeAccount.alert.oldRequest"),
    I18n.t("profile.main.privacy.removeAccount.alert.oldRequestSubtitle"),
    [
      { text: I18n.t("profile.main.privacy.removeAccount.alert.cta.return"), style: "default" },
      {
        text: I18n.t("profile.main.privacy.removeAccount.alert.cta.cancel"),
        style: "cancel",
        onPress: withdraw
      }
    ]
  );

/** Too late to withdraw it. */
const showRunningRemoval = () =>
  alert.show(
    I18n.t("profile.main.privacy.removeAccount.alert.oldRequest"),
    I18n.t("profile.main.privacy.removeAccount.alert.runningRequestSubtitle"),
    [{ text: I18n.t("global.buttons.ok") }]
  );

const badge = (request: Request) =>
  !pot.isLoading(request) && isRequestOpen(request)
    ? {
        badgeProps: { text: I18n.t("profile.preferences.list.wip"), variant: "info" as const }
      }
    : undefined;

const Menu = ({ isLoading, children }: { isLoading: boolean; children: ReactNode }) => (
  <LoadingSpinnerOverlay
    isLoading={isLoading}
    loadingOpacity={0.9}
    loadingCaption={I18n.t("profile.main.privacy.loading")}
  >
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.main.privacy.title") }}
      description={I18n.t("profile.main.privacy.subtitle")}
      headerActionsProp={{ showHelp: true }}
    >
      <ContentWrapper>{children}</ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  </LoadingSpinnerOverlay>
);

export const PrivacyMainScreen = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const { DOWNLOAD: download, DELETE: removal } = useZelvoSelector(userDataProcessingSelector);
  const isDownloadAsked = useRef(false);
  const isFirstLoadOver = useRef(false);

  useOnFirstRender(() => {
    dispatch(loadUserDataProcessing.request(DELETE));
    dispatch(loadUserDataProcessing.request(DOWNLOAD));
  });
  useLoadEnd(download, () => {
    if (pot.isError(download)) {
      ZelvoToast.error(I18n.t("profile.main.privacy.exportData.error"));
    } else if (isDownloadAsked.current) {
      isDownloadAsked.current = false;
      if (isRequestOpen(download)) {
        showOldDownload();
      } else {
        navigation.navigate(ROUTES.PROFILE_DOWNLOAD_DATA);
      }
    }
  });
  useLoadEnd(removal, () => {
    // later loads only follow a withdrawal, which has worked however they end
    if (pot.isError(removal) && !isFirstLoadOver.current) {
      ZelvoToast.error(I18n.t("profile.main.privacy.removeAccount.error"));
    }
    isFirstLoadOver.current = true;
  });

  return (
    <Menu isLoading={pot.isLoading(download) || pot.isLoading(removal)}>
      <ListItemNav
        value={I18n.t("profile.main.privacy.privacyPolicy.title")}
        description={I18n.t("profile.main.privacy.privacyPolicy.description")}
        onPress={() => navigation.navigate(ROUTES.PROFILE_PRIVACY)}
      />
      <Divider />
      <ListItemNav
        value={I18n.t("profile.main.privacy.shareData.listItem.title")}
        description={I18n.t("profile.main.privacy.shareData.listItem.description")}
        onPress={() => navigation.navigate(ROUTES.PROFILE_PRIVACY_SHARE_DATA)}
      />
      <Divider />
      <ListItemNav
        value={I18n.t("profile.main.privacy.exportData.title")}
        description={I18n.t("profile.main.privacy.exportData.description")}
        topElement={badge(download)}
        onPress={() => {
          isDownloadAsked.current = true;
          dispatch(loadUserDataProcessing.request(DOWNLOAD));
        }}
      />
      <Divider />
      <ListItemNav
        value={I18n.t("profile.main.privacy.removeAccount.title")}
        description={I18n.t("profile.main.privacy.removeAccount.description")}
        topElement={badge(removal)}
        onPress={() => {
          if (pot.toUndefined(removal)?.status === UserDataProcessingStatusEnum.WIP) {
            showRunningRemoval();
          } else if (isRequestOpen(removal)) {
            showOldRemoval(() => dispatch(deleteUserDataProcessing.request(DELETE)));
          } else {
            navigation.navigate(ROUTES.PROFILE_REMOVE_ACCOUNT_INFO);
          }
        }}
      />
    </Menu>
  );
};
