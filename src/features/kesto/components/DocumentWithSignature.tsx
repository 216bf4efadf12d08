import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { H6 } from "@/design/Text";
import type { SignatureFieldAttrs } from "@/features/kesto/api/records";
import { kestoSignatureFieldDrawingSelector } from "@/features/kesto/store/documents";
import { kestoDocumentSignatureFields } from "@/features/kesto/store/kestoActions";
import { kestoSignatureDetailDocumentsSelector } from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingComponent } from "@/ui/LoadingComponent";
import { PagedDocument, useDocumentPages } from "./useDocumentPages";

interface DocumentWithSignatureProps {
  attrs: SignatureFieldAttrs;
  /** place of the document in the request, from 0 */
  currentDoc: number;
  onClose: () => void;
  onError: () => void;
}

/** One field on its page, over the whole app. */
export const DocumentWithSignature = ({
  attrs,
  currentDoc,
  onClose,
  onError
}: DocumentWithSignatureProps) => {
  const theme = useZelvoTheme();
  const dispatch = useZelvoDispatch();
  const url = useZelvoSelector(kestoSignatureDetailDocumentsSelector)[currentDoc]?.url;
  const drawing = useZelvoSelector(kestoSignatureFieldDrawingSelector);
  // until then, what is there is another field's
  const [hasAsked, setHasAsked] = useState(false);
  const { bar, pages } = useDocumentPages(currentDoc, useState(1));
  const hasFailed = hasAsked && pot.isError(drawing);
  const field = hasAsked && pot.isStrictSome(drawing) ? drawing.value : undefined;

  const ask = useEffectEvent(() => {
    if (url !== undefined) {
      dispatch(kestoDocumentSignatureFields.request({ uri: url, attrs }));
      setHasAsked(true);
    }
  });
  useEffect(() => ask(), []);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    if (hasFailed) {
      fail();
    }
  }, [hasFailed]);
  useHardwareBackButton(() => {
    onClose();
    return true;
  });

  return (
    <SafeAreaView
      edges={["top", "left", "right"]}
      style={[styles.layer, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      <View style={styles.header}>
        <H6 role="heading" style={styles.title}>
          {I18n.t("messagePDFPreview.title")}
        </H6>
        <IconButton
          icon="closeLarge"
          color="neutral"
          accessibilityLabel={I18n.t("global.buttons.close")}
          onPress={onClose}
        />
      </View>
      {bar}
      {field ? (
        <PagedDocument
          {...pages}
          source={field.drawnBase64}
          initialPage={field.signaturePage}
          accessibilityLabel={I18n.t("messagePDFPreview.pdfAccessibility")}
          onError={onError}
        />
      ) : (
        <LoadingComponent />
      )}
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("features.kesto.documents.footer.backToSignFieldsList"),
            onPress: onClose
          }
        }}
      />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  layer: { flex: 1 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingVertical: 12
  },
  // centred between the phone's edges, not beside the button
  title: { flex: 1, textAlign: "center", marginLeft: 24 }
});
