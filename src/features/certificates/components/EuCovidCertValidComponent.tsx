import { Image, useWindowDimensions } from "react-native";
import { withBase64Uri } from "@/design/imageSource";
import { VSpacer } from "@/design/Spacers";
import { trackQrCodeImageNotValid } from "@/features/certificates/analytics";
import { navigateToEuCovidCertificateQrCodeFullScreen } from "@/features/certificates/navigation";
import type { ValidCertificate } from "@/features/certificates/store/euCovidCertActions";
import { I18n } from "@/i18n/engine";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { themeVariables } from "@/ui/classic/theme";
import { useEUCovidContext } from "./EUCovidContext";
import { MarkdownHandleCustomLink } from "./MarkdownHandleCustomLink";

interface ValidProps {
  validCertificate: ValidCertificate;
  messageId?: string;
  onTextShownChange?: (isShown: boolean) => void;
}

const QrCode = ({ content, messageId }: { content: string; messageId?: string }) => {
  const { width } = useWindowDimensions();
  const authCode = useEUCovidContext()?.authCode;
  const side = width - 2 * themeVariables.contentPadding;
  return (
    <TouchableDefaultOpacity
      activeOpacity={0.2}
      accessible
      // a browser knows no "imagebutton"
      role="button"
      accessibilityLabel={I18n.t("features.euCovidCertificate.valid.accessibility.qrCode")}
      accessibilityHint={I18n.t("features.euCovidCertificate.valid.accessibility.hint")}
      onPress={() => authCode && navigateToEuCovidCertificateQrCodeFullScreen(authCode)}
      testID="QRCode"
    >
      <Image
        source={{ uri: withBase64Uri(content) }}
        onError={() => trackQrCodeImageNotValid(messageId)}
        accessibilityIgnoresInvertColors
        style={{ width: side, height: side }}
      />
    </TouchableDefaultOpacity>
  );
};

export const EuCovidCertValidComponent = ({
  validCertificate: { qrCode, markdownInfo },
  messageId,
  onTextShownChange
}: ValidProps) => (
  <>
    <VSpacer size={16} />
    <QrCode content={qrCode.content} messageId={messageId} />
    <VSpacer size={16} />
    {markdownInfo && (
      <>
        <MarkdownHandleCustomLink
          testID="markdownPreview"
          extraBodyHeight={60}
          onShownChange={onTextShownChange}
        >
          {markdownInfo}
        </MarkdownHandleCustomLink>
        <VSpacer size={16} />
      </>
    )}
  </>
);
