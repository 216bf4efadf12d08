/** What the support desk will know of the citizen: with their consent they write to the desk, without it a mail. */
import * as O from "fp-ts/Option";
import { useEffect, useState } from "react";
import type { GlobalState } from "@/app/root/state";
import { appVersionHistorySelector } from "@/app/store/installation";
import { formatBytesWithUnit } from "@/core/text";
import { getAppVersion } from "@/core/versions";
import { trackDeniedPermissions, trackOpenTicket } from "@/features/support/analytics";
import { addTicketCustomField, addTicketTag } from "@/features/support/assistanceData";
import { SharedData } from "@/features/support/components/SharedData";
import { type SharedDatum, useIdentityRows } from "@/features/support/components/useIdentityRows";
import { openSupportTicket, writeMail } from "@/features/support/desk";
import {
  useCompletion,
  useDeskIdentity,
  useDeskToken,
  useFailureWithout
} from "@/features/support/requestHooks";
import {
  zendeskSelectedCategorySelector,
  zendeskSelectedSubcategorySelector
} from "@/features/support/store/assistanceTools";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import {
  zendeskCurrentAppVersionId,
  zendeskDeviceAndOSId,
  zendeskidentityProviderId,
  zendeskVersionsHistoryId
} from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { device } from "@/platform/device";
import { os } from "@/platform/os";
import { idpSelector } from "@/session/store/authentication";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const missing = (state: GlobalState) =>
  zendeskSelectedCategorySelector(state) ? undefined : "The category has not been selected";

const useDevicePerformance = () => {
  const [free, setFree] = useState<number>();
  useEffect(() => {
    if (os.isIos) {
      device.freeDiskStorage().then(setFree, () => undefined);
    }
  }, []);
  return os.isIos
    ? I18n.t("support.askPermissions.devicePerformanceDataiOS", {
        storage: formatBytesWithUnit(free)
      })
    : I18n.t("support.askPermissions.devicePerformanceDataAndroid");
};

const useSharedData = (): ReadonlyArray<SharedDatum> => {
  const matter = useScreenParams(ZENDESK_ROUTES.ASK_PERMISSIONS);
  const identity = useIdentityRows();
  const idp = O.toUndefined(useZelvoSelector(idpSelector));
  const devicePerformance = useDevicePerformance();
  const rows: ReadonlyArray<SharedDatum | false | undefined> = [
    ...identity,
    os.isAndroid && {
      icon: "gallery",
      label: I18n.t("support.askPermissions.prominentDisclosure"),
      value: I18n.t("support.askPermissions.prominentDisclosureData")
    },
    matter.assistanceForPayment && {
      icon: "docGiacenza",
      label: I18n.t("support.askPermissions.stock"),
      value: I18n.t("support.askPermissions.stockValue")
    },
    matter.assistanceForCard && {
      icon: "creditCard",
      label: I18n.t("support.askPermissions.card"),
      value: I18n.t("support.askPermissions.cardValue")
    },
    matter.assistanceForKesto && {
      icon: "docGiacenza",
      label: I18n.t("support.askPermissions.kesto"),
      value: I18n.t("support.askPermissions.kestoValue")
    },
    {
      icon: "device",
      label: I18n.t("support.askPermissions.deviceAndOS"),
      value: `${device.model} · ${os.isIos ? "iOS" : "Android"} ${device.osVersion}`,
      field: zendeskDeviceAndOSId
    },
    {
      icon: "battery",
      label: I18n.t("support.askPermissions.devicePerformance"),
      value: devicePerformance
    },
    {
      icon: "website",
      label: I18n.t("support.askPermissions.ipAddress"),
      value: I18n.t("support.askPermissions.ipAddressValue")
    },
    {
      icon: "info",
      label: I18n.t("support.askPermissions.appVersionsHistory"),
      value: I18n.t("support.askPermissions.appVersionsHistoryValue")
    },
    idp && {
      icon: "login",
      label: I18n.t("support.askPermissions.identityProvider"),
      value: idp.name,
      field: zendeskidentityProviderId
    },
    {
      icon: "history",
      label: I18n.t("support.askPermissions.navigationData"),
      value: I18n.t("support.askPermissions.navigationDataValue")
    }
  ];
  return rows.filter(row => row !== false && row !== undefined);
};

export const ZendeskAskPermissions = () => {
  useFailureWithout(missing);
  const token = useDeskIdentity();
  const { getState } = useZelvoStore();
  const complete = useCompletion();
  const { awaited, goOnWithToken } = useDeskToken(complete);
  const rows = useSharedData();
  const category = useZelvoSelector(zendeskSelectedCategorySelector);
  const subcategory = useZelvoSelector(zendeskSelectedSubcategorySelector);
  if (!category) {
    return null;
  }
  const allow = (onClose: () => void) => {
    for (const { field, value } of rows) {
      if (field !== undefined) {
        addTicketCustomField(field, value);
      }
    }
    addTicketCustomField(
      zendeskVersionsHistoryId,
      appVersionHistorySelector(getState()).join(", ")
    );
    addTicketCustomField(zendeskCurrentAppVersionId, getAppVersion());
    addTicketTag(getAppVersion());
    trackOpenTicket();
    openSupportTicket(onClose);
  };
  const deny = (onClose: () => void) => {
    trackDeniedPermissions();
    writeMail(category, subcategory);
    onClose();
  };
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{
        section: I18n.t("support.askPermissions.header"),
        label: I18n.t("support.askPermissions.title")
      }}
      description={I18n.t("support.askPermissions.body")}
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("support.askPermissions.cta.allow"),
          loading: awaited !== undefined,
          // a request that begins here has no token yet
          onPress: () => (token === undefined ? goOnWithToken(allow) : complete(allow))
        },
        secondary: {
          label: I18n.t("support.askPermissions.cta.denies"),
          onPress: () => complete(deny)
        }
      }}
    >
      <SharedData rows={rows} />
    </ZelvoScrollViewWithLargeHeader>
  );
};
