/** For a certificate that only the support can find: what the citizen has to tell them. */
import { useEffect } from "react";
import { View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { trackUnexpectedError } from "@/features/certificates/analytics";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { navigateToWorkunitGenericFailureScreen } from "@/navigation/service/actions";
import { CopyButtonComponent } from "@/ui/classic/controls";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { H4 } from "@/ui/classic/Text";
import { euCovidCertificateUrl } from "@/ui/webPages";
import { BaseEuCovidCertificateLayout } from "./BaseEuCovidCertificateLayout";
import { useEUCovidContext } from "./EUCovidContext";

const CopyWithTitleItem = ({ title, toCopy }: { title: string; toCopy: string }) => (
  <>
    <VSpacer size={16} />
    <H4 weight="Regular">{title}</H4>
    <View style={[ZelvoStyles.row, ZelvoStyles.alignCenter]}>
      <H4 weight="Bold" style={{ flexShrink: 1 }}>
        {toCopy}
      </H4>
      <HSpacer size={16} />
      <CopyButtonComponent textToCopy={toCopy} />
    </View>
  </>
);

interface SupportKoProps {
  pictogram: ZelvoPictogram;
  title: string;
  subtitle: string;
  cta: string;
}

export const SupportKoScreen = ({ pictogram, title, subtitle, cta }: SupportKoProps) => {
  const certificate = useEUCovidContext();
  useEffect(() => {
    if (!certificate) {
      trackUnexpectedError();
      navigateToWorkunitGenericFailureScreen();
    }
  }, [certificate]);
  return (
    <BaseEuCovidCertificateLayout
      content={
        <>
          <InfoScreenComponent
            image={<Pictogram name={pictogram} size={104} aria-hidden />}
            title={title}
          />
          <H4 weight="Regular">{subtitle}</H4>
          {certificate && (
            <>
              <CopyWithTitleItem
                title={I18n.t("features.euCovidCertificate.common.authorizationCode")}
                toCopy={certificate.authCode}
              />
              <CopyWithTitleItem
                title={I18n.t("features.euCovidCertificate.common.messageIdentifier")}
                toCopy={certificate.messageId}
              />
            </>
          )}
          <VSpacer size={16} />
        </>
      }
      footer={
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: { label: cta, onPress: () => openWebUrl(euCovidCertificateUrl) }
          }}
        />
      }
    />
  );
};
