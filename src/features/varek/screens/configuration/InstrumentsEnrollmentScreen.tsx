/*
 * Links the citizen's payment cards to an initiative and unlinks them. The two directions differ:
 * turning a switch on only stages the card in `useConfirmation`, whose sheet must be accepted
 * before `enroll-instrument` is sent, while turning it off sends `delete-instrument` straight
 * away. Which cards are linked is read from the configuration machine; the only local state is the
 * id of the staged card. `useFooter` chooses the buttons by mode: adding a method when the
 * instruments are all there is to set up, skipping or continuing when this is a step of the whole
 * configuration.
 */
import { type ComponentProps, Fragment, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { BlockButtons, type FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { ConfigurationFrame } from "@/features/varek/components/configuration/ConfigurationFrame";
import { InstrumentEnrollmentSwitch } from "@/features/varek/components/configuration/InstrumentEnrollmentSwitch";
import {
  hasInstrumentSelector,
  initiativeInstrumentsByIdWalletSelector,
  isUpsertingInstrumentSelector,
  selectInitiativeDetails,
  selectIsInstrumentsOnlyMode,
  selectWalletInstruments,
  useConfigurationSelector,
  useConfigurationSend
} from "@/features/varek/configuration";
import { useStartConfiguration } from "@/features/varek/hooks/useStartConfiguration";
import { VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useReplaceNavigator, useScreenParams } from "@/navigation/service/hooks";
import { AdviceComponent } from "@/ui/classic/infoBlocks";
import { Body, H1 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const SHEET_PADDING = 175;

/** Asks before a card is linked: until it is, nothing that it pays counts. */
const useConfirmation = () => {
  const send = useConfigurationSend();
  // The card whose switch was turned on and which still awaits an answer; `undefined` while there
  // is none. There is room for one id, so staging another card replaces the first.
  const [staged, setStaged] = useState<number>();
  // Clears the staged card once the event is sent, so a later press finds nothing to link and only
  // closes the sheet. The comparison with `undefined` lets an id of 0 count as a card.
  const enroll = () => {
    if (staged !== undefined) {
      // The wallet numbers its cards, while the machine's events carry the id as a string: 2222
      // goes out as `"2222"`.
      send({ type: "enroll-instrument", walletId: String(staged) });
      setStaged(undefined);
    }
    // Declared further down, which does no harm: `enroll` runs on a press, when the hook below has
    // long returned.
    dismiss();
  };
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("varek.configuration.instruments.enrollmentSheet.header"),
      component: (
        <Body>
          {I18n.t("varek.configuration.instruments.enrollmentSheet.bodyFirst")}
          <Body weight="Semibold">
            {`${I18n.t("varek.configuration.instruments.enrollmentSheet.bodyBold")}\n`}
          </Body>
          {I18n.t("varek.configuration.instruments.enrollmentSheet.bodyLast")}
        </Body>
      ),
      footer: (
        <View style={styles.sheetFooter}>
          <BlockButtons
            type="TwoButtonsInlineThird"
            primary={{
              type: "Solid",
              buttonProps: {
                label: I18n.t("varek.configuration.instruments.enrollmentSheet.buttons.activate"),
                onPress: enroll
              }
            }}
            secondary={{
              type: "Outline",
              buttonProps: {
                label: I18n.t("varek.configuration.instruments.enrollmentSheet.buttons.cancel"),
                onPress: () => dismiss()
              }
            }}
          />
        </View>
      ),
      // The cancel button does no more than dismiss, so this is where a refused card stops being
      // staged. Without it, the card would keep its `isStaged` mark after the answer was no.
      onDismiss: () => setStaged(undefined)
    },
    SHEET_PADDING
  );
  return {
    staged,
    bottomSheet,
    // Takes the card and opens the sheet in one go, so that the question isn't shown without a
    // card for `enroll` to link.
    stage: (idWallet: number) => {
      setStaged(idWallet);
      present();
    }
  };
};

/**
 * A hook, as it reads the machine and the navigation itself. The screen calls it inside its JSX,
 * so that call must stay unconditional. The return type is taken from the footer's own props,
 * which checks each variant's `type` against its buttons.
 */
const useFooter = (isInstrumentsOnly: boolean): ComponentProps<typeof FooterWithButtons> => {
  const send = useConfigurationSend();
  const replaceConfiguration = useReplaceNavigator();
  const isUpserting = useConfigurationSelector(isUpsertingInstrumentSelector);
  // Decides on continue together with `isUpserting`. With no card linked and none on its way,
  // continue is disabled and skip is the way on. While a card is being linked or unlinked,
  // continue shows as loading and skip is disabled. With a card linked and nothing under way, both
  // can be pressed.
  const hasInstrument = useConfigurationSelector(hasInstrumentSelector);
  return isInstrumentsOnly
    ? {
        type: "SingleButton",
        primary: {
          type: "Solid",
          buttonProps: {
            label: I18n.t("varek.configuration.instruments.buttons.addMethod"),
            disabled: isUpserting,
            // Leaves for the wallet by navigation alone; the machine gets no event.
            onPress: () =>
              replaceConfiguration(ROUTES.WALLET_NAVIGATOR, {
                screen: ROUTES.WALLET_ADD_PAYMENT_METHOD,
                params: {}
              })
          }
        }
      }
    : {
        type: "TwoButtonsInlineHalf",
        primary: {
          type: "Outline",
          buttonProps: {
            label: I18n.t("varek.configuration.instruments.buttons.skip"),
            disabled: isUpserting,
            onPress: () => send({ type: "skip-instruments" })
          }
        },
        secondary: {
          type: "Solid",
          buttonProps: {
            label: I18n.t("varek.configuration.instruments.buttons.continue"),
            disabled: !isUpserting && !hasInstrument,
            loading: isUpserting,
            onPress: () => send({ type: "next" })
          }
        }
      };
};

/** The citizen's payment cards, each with a switch that links it to the initiative. */
export const InstrumentsEnrollmentScreen = () => {
  const params = useScreenParams(
    VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT
  );
  useStartConfiguration(params?.initiativeId, "INSTRUMENTS");
  const send = useConfigurationSend();
  const isInstrumentsOnly = useConfigurationSelector(selectIsInstrumentsOnlyMode);
  const initiativeName = useConfigurationSelector(selectInitiativeDetails)?.initiativeName ?? "";
  const wallets = useConfigurationSelector(selectWalletInstruments);
  // Keyed by the wallet's id as a string, which is why the ids of the cards are converted before a
  // lookup.
  const instruments = useConfigurationSelector(initiativeInstrumentsByIdWalletSelector);
  const { staged, stage, bottomSheet } = useConfirmation();

  // A card has one id in the wallet and another as an instrument of the initiative, and the event
  // needs both. Turning off card 1111, linked as `I`, sends `instrumentId` `I` and `walletId`
  // `"1111"`. A card without an entry in the map has nothing to delete, so nothing is sent.
  const remove = (walletId: string) => {
    const instrumentId = instruments.get(walletId)?.instrumentId;
    if (instrumentId !== undefined) {
      send({ type: "delete-instrument", instrumentId, walletId });
    }
  };
  // The sheet is rendered beside the frame; `useConfirmation` creates the element but can't place
  // it by itself.
  return (
    <>
      <ConfigurationFrame
        headerTitle={
          isInstrumentsOnly ? I18n.t("varek.configuration.instruments.title") : undefined
        }
        hidesWhileLoading
        footer={useFooter(isInstrumentsOnly)}
      >
        <H1 role="heading">{I18n.t("varek.configuration.instruments.header")}</H1>
        <VSpacer size={8} />
        <Body>{I18n.t("varek.configuration.instruments.body", { initiativeName })}</Body>
        <VSpacer size={16} />
        {wallets.map((wallet, index) => (
          <Fragment key={wallet.idWallet}>
            {index > 0 && <Divider />}
            <InstrumentEnrollmentSwitch
              wallet={wallet}
              isStaged={wallet.idWallet === staged}
              onValueChange={value =>
                value ? stage(wallet.idWallet) : remove(String(wallet.idWallet))
              }
            />
          </Fragment>
        ))}
        <VSpacer size={16} />
        <AdviceComponent
          text={I18n.t("varek.configuration.instruments.footer")}
          iconName="navWallet"
          iconColor={useGroundColors()("bluegrey")}
        />
      </ConfigurationFrame>
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  sheetFooter: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingTop: 16 }
});
