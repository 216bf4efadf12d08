/** The citizen agrees to what the site gets to know, or doesn't. */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet } from "react-native";
import type { ServicePublic } from "@/api/backend/services";
import * as pot from "@/core/pot";
import { Avatar } from "@/design/Avatar";
import { useZelvoTheme } from "@/design/contexts";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H6, Label } from "@/design/Text";
import {
  computeAndTrackDataShare,
  computeAndTrackDataShareAccepted
} from "@/features/fims/analytics";
import type { ConsentData } from "@/features/fims/api/records";
import { useAutoFetchingServiceByIdPot } from "@/features/fims/hooks/useAutoFetchingServiceByIdPot";
import { fimsGetRedirectUrlAndOpenIABAction } from "@/features/fims/store/fimsActions";
import { fimsErrorTagSelector } from "@/features/fims/store/sso";
import { logosForService } from "@/features/services/api/logos";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import { PageTitle } from "@/ui/PageTitle";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";
import { AppMark, ConsentMarks } from "./ConsentMarks";
import { FimsClaimsList } from "./FimsClaimsList";
import { FimsPrivacyInfo } from "./FimsPrivacyInfo";
import { FimsSSOFullScreenError } from "./FimsSSOFullScreenError";
import { FlowScreenContent } from "./FlowScreenContent";

interface FimsFlowSuccessBodyProps {
  consents: ConsentData;
  onAbort: () => void;
}

export const FimsFlowSuccessBody = ({ consents, onAbort }: FimsFlowSuccessBodyProps) => {
  const { getState } = useZelvoStore();
  const servicePot = useAutoFetchingServiceByIdPot(consents.service_id);
  const service = pot.toUndefined(servicePot);
  const errorTag = useZelvoSelector(fimsErrorTagSelector);
  const track = useEffectEvent((shown: ServicePublic) =>
    computeAndTrackDataShare(shown, getState())
  );
  useEffect(() => {
    if (service) {
      track(service);
    }
  }, [service]);
  // nobody consents to what they can't read up on
  if (pot.isError(servicePot) || (service && !service.service_metadata?.privacy_url)) {
    return <FimsSSOFullScreenError errorTag={errorTag ?? "GENERIC"} />;
  }
  return (
    <FlowScreenContent onAbort={onAbort}>
      <Consent consents={consents} onAbort={onAbort} service={service} />
    </FlowScreenContent>
  );
};

const Consent = ({
  consents: { service_id: serviceId, redirect, user_metadata, _links },
  onAbort,
  service
}: FimsFlowSuccessBodyProps & { service: ServicePublic | undefined }) => {
  const theme = useZelvoTheme();
  const { dispatch, getState } = useZelvoStore();
  const privacyUrl = service?.service_metadata?.privacy_url;
  const { present, bottomSheet } = useZelvoBottomSheetModal(generateBottomSheetProps(privacyUrl));
  const consent = () => {
    computeAndTrackDataShareAccepted(serviceId, getState());
    dispatch(
      fimsGetRedirectUrlAndOpenIABAction.request({ acceptUrl: _links.consent.href, serviceId })
    );
  };
  return (
    <>
      <ForceScrollDownView
        threshold={150}
        contentContainerStyle={styles.content}
        actions={{
          type: "TwoButtons",
          primary: {
            label: I18n.t("global.buttons.consent"),
            icon: "security",
            iconPosition: "end",
            onPress: consent
          },
          secondary: { label: I18n.t("global.buttons.cancel"), onPress: onAbort }
        }}
      >
        <ContentWrapper>
          <VSpacer size={8} />
          <ConsentMarks>
            <AppMark />
            <Avatar size="small" logoUri={service && logosForService(service)} />
          </ConsentMarks>
          <VSpacer size={24} />
          <PageTitle>{I18n.t("FIMS.consentsScreen.title")}</PageTitle>
          <VSpacer size={16} />
          <Subtitle organization={service?.organization_name} site={redirect.display_name} />
          <VSpacer size={8} />
          <Label
            accessibilityRole="button"
            color={theme["interactiveElem-default"]}
            onPress={present}
            style={styles.why}
          >
            {I18n.t("global.why")}
          </Label>
          <VSpacer size={16} />
          <ListItemHeader label="Dati richiesti" iconName="security" />
          <FimsClaimsList claims={user_metadata} />
          <VSpacer size={24} />
          <FimsPrivacyInfo privacyUrl={privacyUrl} />
        </ContentWrapper>
      </ForceScrollDownView>
      {bottomSheet}
    </>
  );
};

const Subtitle = ({
  organization,
  site = ""
}: {
  organization: string | undefined;
  site: string | undefined;
}) =>
  organization === undefined ? (
    <LoadingSkeleton lines={3} />
  ) : (
    <Body>
      {I18n.t("FIMS.consentsScreen.subtitle")}
      <Body weight="Bold">{organization}</Body>
      {I18n.t("FIMS.consentsScreen.subtitle2")}
      <Body weight="Bold">{`${site}.`}</Body>
    </Body>
  );

const Explanation = ({ privacyUrl }: { privacyUrl: string | undefined }) => (
  <>
    <Label weight="Regular">{I18n.t("FIMS.consentsScreen.bottomSheet.body")}</Label>
    <VSpacer size={16} />
    <Label weight="Regular">
      {I18n.t("FIMS.consentsScreen.bottomSheet.body2")}
      <H6
        accessibilityRole="link"
        color={useZelvoTheme()["interactiveElem-default"]}
        onPress={() => {
          if (privacyUrl) {
            openWebUrl(privacyUrl);
          }
        }}
      >
        {I18n.t("FIMS.consentsScreen.bottomSheet.bodyPrivacy")}
      </H6>
    </Label>
  </>
);

const generateBottomSheetProps = (privacyUrl: string | undefined) => ({
  title: I18n.t("FIMS.consentsScreen.bottomSheet.title"),
  component: <Explanation privacyUrl={privacyUrl} />,
  snapPoint: [340]
});

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  why: { alignSelf: "flex-start" }
});
