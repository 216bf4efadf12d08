import { useState } from "react";
import { ScrollView, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { trackSaveMarkdownDetails } from "@/features/certificates/analytics";
import { MarkdownHandleCustomLink } from "@/features/certificates/components/MarkdownHandleCustomLink";
import { Paper } from "@/features/certificates/components/Paper";
import { useGalleryPicture } from "@/features/certificates/components/useGalleryPicture";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

export const EuCovidCertMarkdownDetailsScreen = () => {
  const { markdownDetails } = useScreenParams(EUCOVIDCERT_ROUTES.MARKDOWN_DETAILS);
  const { goBack } = useZelvoNavigation();
  const [isLoaded, setLoaded] = useState(false);
  const { view, isTaking, take, onLogoEnd, onTextShownChange, flash } = useGalleryPicture();
  useHeaderSecondLevel({
    title: I18n.t("features.euCovidCertificate.valid.markdownDetails.headerTitle"),
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView
        style={ZelvoStyles.flex}
        contentContainerStyle={ZelvoStyles.horizontalContentPadding}
      >
        <Paper ref={view}>
          <VSpacer size={24} />
          <MarkdownHandleCustomLink
            extraBodyHeight={60}
            onLoadEnd={() => setLoaded(true)}
            onShownChange={onTextShownChange}
          >
            {markdownDetails}
          </MarkdownHandleCustomLink>
        </Paper>
      </ScrollView>
      {isLoaded && !isTaking && (
        <FooterWithButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Solid",
            buttonProps: { label: I18n.t("global.buttons.close"), onPress: goBack }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              label: I18n.t("features.euCovidCertificate.valid.markdownDetails.save"),
              onPress: () => {
                trackSaveMarkdownDetails();
                take();
                // this picture has no logo to wait for
                onLogoEnd();
              }
            }
          }}
        />
      )}
      {flash}
    </View>
  );
};
