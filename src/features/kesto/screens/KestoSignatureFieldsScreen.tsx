import { Fragment } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { H2 } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { trackKestoShowSignatureFields } from "@/features/kesto/analytics";
import {
  type SignatureField,
  type SignatureFieldAttrs,
  TypeEnum
} from "@/features/kesto/api/records";
import { DocumentWithSignature } from "@/features/kesto/components/DocumentWithSignature";
import { SignatureFieldItem } from "@/features/kesto/components/SignatureFieldItem";
import { useKestoAbortSignatureFlow } from "@/features/kesto/hooks/useKestoAbortSignatureFlow";
import { useKestoSignatureFieldInfo } from "@/features/kesto/hooks/useKestoSignatureFieldInfo";
import { useSignatureSteps } from "@/features/kesto/hooks/useSignatureSteps";
import {
  getClauseLabel,
  getRequiredSignatureFields,
  getSectionListData,
  includesField,
  orderSignatureFields
} from "@/features/kesto/signatureFields";
import { kestoDocumentSignaturesSelector } from "@/features/kesto/store/documents";
import { kestoUpdateDocumentSignaturesRequest } from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  kestoDocumentSignatureFieldsSelector,
  kestoEnvironmentSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useLightModal } from "@/ui/LightModal";

/** The places on a document where the citizen signs. */
export const KestoSignatureFieldsScreen = () => {
  const { documentId, currentDoc } = useScreenParams(KESTO_ROUTES.SIGNATURE_FIELDS);
  const dispatch = useZelvoDispatch();
  const { showModal, hideModal } = useLightModal();
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const fields = useZelvoSelector(kestoDocumentSignatureFieldsSelector(documentId));
  const selection = useZelvoSelector(kestoDocumentSignaturesSelector).find(
    ({ document_id }) => document_id === documentId
  );
  const { isLast, goOn } = useSignatureSteps(currentDoc);
  const quitting = useKestoAbortSignatureFlow();
  const info = useKestoSignatureFieldInfo();
  useHeaderSecondLevel({
    title: I18n.t("features.kesto.title"),
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });

  const chosen = selection?.signature_fields ?? [];
  const isComplete = getRequiredSignatureFields(fields).every(field =>
    includesField(chosen, field)
  );

  const choose = (field: SignatureField, isChosen: boolean) => {
    if (selection) {
      const others = chosen.filter(other => !includesField([field], other));
      dispatch(
        kestoUpdateDocumentSignaturesRequest({
          ...selection,
          signature_fields: isChosen ? [...others, field] : others
        })
      );
    }
  };
  const show = (attrs: SignatureFieldAttrs) => {
    trackKestoShowSignatureFields(environment);
    const stop = NavigationService.onceLeft(hideModal);
    const close = () => {
      stop();
      hideModal();
    };
    showModal(
      <DocumentWithSignature
        attrs={attrs}
        currentDoc={currentDoc}
        onClose={close}
        onError={() => {
          close();
          ZelvoToast.error(I18n.t("messagePDFPreview.errors.previewing.title"));
        }}
      />
    );
  };

  return (
    <>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
        <H2 role="heading">{I18n.t("features.kesto.signatureFields.title")}</H2>
        {getSectionListData(orderSignatureFields(fields)).map(({ title: type, data }) => (
          <Fragment key={type}>
            <VSpacer size={24} />
            <ListItemHeader
              label={getClauseLabel(type)}
              endElement={
                type === TypeEnum.UNFAIR
                  ? {
                      type: "iconButton",
                      componentProps: {
                        icon: "info",
                        accessibilityLabel: I18n.t("global.buttons.info"),
                        onPress: info.present
                      }
                    }
                  : undefined
              }
            />
            {data.map((field, index) => (
              <SignatureFieldItem
                // biome-ignore lint/suspicious/noArrayIndexKey: two fields may have the same title
                key={`${field.clause.title}${index}`}
                title={field.clause.title}
                disabled={type === TypeEnum.REQUIRED}
                value={includesField(chosen, field)}
                onChange={isChosen => choose(field, isChosen)}
                onPressDetail={() => show(field.attrs)}
              />
            ))}
          </Fragment>
        ))}
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: { label: I18n.t("global.buttons.cancel"), onPress: quitting.present }
        }}
        secondary={{
          type: "Solid",
          buttonProps: {
            label: isLast ? "Firma" : I18n.t("global.buttons.continue"),
            disabled: !isComplete,
            onPress: goOn
          }
        }}
      />
      {quitting.bottomSheet}
      {info.bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
