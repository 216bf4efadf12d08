import { type ServicesPreferencesMode, ServicesPreferencesModeEnum } from "@/api/backend/profile";
import { BlockButtons } from "@/design/BlockButtons";
import { useZelvoTheme } from "@/design/contexts";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { LabelSmall } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** Who may write to the citizen. The row moves when the profile has changed, not when it is pressed. */
export const ServicesContactComponent = ({
  mode,
  onSelectMode
}: {
  mode: ServicesPreferencesMode | undefined;
  onSelectMode: (mode: ServicesPreferencesMode) => void;
}) => {
  const grey = useZelvoTheme()["textBody-tertiary"];
  return (
    <RadioGroup<ServicesPreferencesMode>
      type="radioListItem"
      selectedItem={mode}
      onPress={pressed => {
        if (pressed !== mode) {
          onSelectMode(pressed);
        }
      }}
      items={[
        {
          id: ServicesPreferencesModeEnum.AUTO,
          value: I18n.t("services.optIn.preferences.quickConfig.title"),
          description: (
            <LabelSmall weight="Regular" color={grey}>
              {`${I18n.t("services.optIn.preferences.quickConfig.body.text1")} `}
              <LabelSmall weight="Semibold" color={grey}>
                {I18n.t("services.optIn.preferences.quickConfig.body.text2")}
              </LabelSmall>
            </LabelSmall>
          )
        },
        {
          id: ServicesPreferencesModeEnum.MANUAL,
          value: I18n.t("services.optIn.preferences.manualConfig.title"),
          description: I18n.t("services.optIn.preferences.manualConfig.body.text1")
        }
      ]}
    />
  );
};

const FOOTER_ROOM = 250;

export const useManualConfigBottomSheet = (onConfirm: () => void) => {
  const { present, bottomSheet, dismiss } = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("services.optIn.preferences.manualConfig.bottomSheet.title"),
      fullScreen: true,
      component: (
        <>
          <VSpacer size={16} />
          <LegacyMarkdown>
            {I18n.t("services.optIn.preferences.manualConfig.bottomSheet.body")}
          </LegacyMarkdown>
        </>
      ),
      footer: (
        <ContentWrapper>
          <BlockButtons
            type="TwoButtonsInlineHalf"
            primary={{
              type: "Outline",
              buttonProps: { label: I18n.t("global.buttons.cancel"), onPress: () => dismiss() }
            }}
            secondary={{
              type: "Solid",
              buttonProps: {
                color: "danger",
                label: I18n.t("global.buttons.confirm"),
                onPress: () => {
                  onConfirm();
                  dismiss();
                }
              }
            }}
          />
        </ContentWrapper>
      )
    },
    FOOTER_ROOM
  );
  return { present, manualConfigBottomSheet: bottomSheet, dismiss };
};
