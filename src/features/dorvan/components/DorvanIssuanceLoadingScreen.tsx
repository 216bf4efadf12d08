import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { dorvanIssuanceRedirectUri, dorvanIssuanceRedirectUriCie } from "@/app/config";
import { ButtonLink } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import {
  selectIsCieIdEidRequest,
  selectIsSpidEidRequest,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { I18n } from "@/i18n/engine";
import { links } from "@/platform/links";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";

/** Whether the app was opened with the address since the component is shown. */
const useHasReturnedTo = (address: string | undefined) => {
  const [hasReturned, setHasReturned] = useState(false);
  useEffect(
    () =>
      address === undefined
        ? undefined
        : links.onUrl(url => {
            if (url.includes(address)) {
              setHasReturned(true);
            }
          }),
    [address]
  );
  return hasReturned;
};

/** Shown while the identity is requested, which the citizen confirms outside of the app. */
export const DorvanIssuanceLoadingScreen = () => {
  const isInCieId = useEidIssuanceSelector(selectIsCieIdEidRequest);
  const isInBrowser = useEidIssuanceSelector(selectIsSpidEidRequest);
  const hasReturned = useHasReturnedTo(
    isInCieId ? dorvanIssuanceRedirectUriCie : isInBrowser ? dorvanIssuanceRedirectUri : undefined
  );
  if (hasReturned || !(isInCieId || isInBrowser)) {
    return <LoadingScreenContent contentTitle={I18n.t("global.genericWaiting")} />;
  }
  return (
    <LoadingScreenContent
      contentTitle={I18n.t(
        isInCieId ? "features.dorvan.identification.loading.cieId.title" : "global.genericWaiting"
      )}
      // it is the citizen who takes the time
      tellsDelay={false}
    >
      {isInCieId && <CieIdConnectionContent />}
      <CancelLink />
    </LoadingScreenContent>
  );
};

const CieIdConnectionContent = () => (
  <ContentWrapper>
    <VSpacer size={8} />
    <Body style={styles.text}>
      {I18n.t("features.dorvan.identification.loading.cieId.subtitle")}
    </Body>
  </ContentWrapper>
);

const CancelLink = () => {
  const issuance = useEidIssuance();
  return (
    <View style={styles.link}>
      <VSpacer size={24} />
      <ButtonLink
        label={I18n.t("features.dorvan.identification.loading.cieId.cancel")}
        onPress={() => issuance.send({ type: "abort" })}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  text: { textAlign: "center" },
  link: { alignSelf: "center" }
});
