import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { FooterActions } from "@/design/FooterActions";
import { ZelvoToast } from "@/design/toasts";
import { trackWalletCredentialFAC_SIMILE } from "@/features/dorvan/analytics";
import { copyDocument } from "@/features/dorvan/attachment";
import { DorvanGenericErrorContent } from "@/features/dorvan/components/DorvanGenericErrorContent";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { shareSheet } from "@/platform/share";
import { DocumentPreview } from "@/ui/DocumentPreview";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

const onShare = async (path: string) => {
  try {
    await shareSheet.open({ url: `file://${path}`, type: "application/pdf", failOnCancel: false });
  } catch {
    ZelvoToast.error(I18n.t("messagePDFPreview.errors.sharing"));
  }
};

/** The PDF that comes with a document. */
export const DorvanPresentationCredentialAttachmentScreen = () => {
  const { attachmentClaim } = useScreenParams(DORVAN_ROUTES.PRESENTATION.CREDENTIAL_ATTACHMENT);
  const [copy, setCopy] = useState<{ path: string } | { error: unknown }>();
  useFocusEffect(useCallback(() => trackWalletCredentialFAC_SIMILE(), []));
  useHeaderSecondLevel({ title: "", supportRequest: true });
  useEffect(() => {
    const { path, remove } = copyDocument(attachmentClaim);
    path.then(
      written => setCopy({ path: written }),
      (error: unknown) => setCopy({ error })
    );
    return () => void remove();
  }, [attachmentClaim]);

  if (copy && "error" in copy) {
    return <DorvanGenericErrorContent error={copy.error} />;
  }
  return (
    copy && (
      <View style={ZelvoStyles.flex}>
        <DocumentPreview path={copy.path} pagedOn="grey-700" />
        <FooterActions
          fixed={false}
          actions={{
            type: "SingleButton",
            primary: {
              label: I18n.t("features.dorvan.presentation.ctas.shareButton"),
              onPress: () => void onShare(copy.path)
            }
          }}
        />
      </View>
    )
  );
};
