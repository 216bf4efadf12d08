/** What ends the way to cards of other circuits, or interrupts it. */
import type { ReactNode } from "react";
import { ScrollView } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { FooterActions } from "@/design/FooterActions";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { useTosPage } from "@/features/paymentManager/components/useTosPage";
import { onboardingCoBadgeAbiSelectedSelector } from "@/features/paymentManager/store/coBadge";
import {
  searchUserCoBadge,
  walletAddCoBadgeCancel
} from "@/features/paymentManager/store/coBadgeActions";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

/**
 * Cancels the whole flow, not just the notice. It is a hook that returns the handler, so it has to
 * be called while rendering, as the footers do when they build their props, and not inside a press
 * handler.
 */
const useCancel = () => {
  const dispatch = useZelvoDispatch();
  return () => dispatch(walletAddCoBadgeCancel());
};

/**
 * Gives a button one text for display and for screen readers. Unlike a key, the label must be
 * translated already.
 */
const labelled = (label: string, onPress: () => void) => ({
  label,
  accessibilityLabel: label,
  onPress
});

/**
 * The notices differ in these three values only; header, layout and the handling of the back
 * control are shared.
 */
interface NoticeProps {
  /**
   * Does two jobs: it is the middle of the translation keys, as in
   * "wallet.onboarding.coBadge.search.koTimeout.title", and its first part tells Notice whether
   * the search has taken place. A new name needs both texts, and its prefix settles what the back
   * control does.
   */
  name:
    | `start.${"koDisabled" | "koUnavailable"}`
    | `search.${"koTimeout" | "koServiceError" | "koSingleBankNotFound" | "koNotFound"}`;
  picture: ZelvoPictogram;
  /**
   * Built by each notice, as this is where the ways on differ.
   */
  footer: ReactNode;
}

/** Before the search, Android's back control cancels; afterwards only the buttons lead on. */
const Notice = ({ name, picture, footer }: NoticeProps) => {
  const cancel = useCancel();
  useHardwareBackButton(() => {
    if (name.startsWith("start")) {
      cancel();
    }
    // Tells React Native that the press was handled in both cases. Without it the default would
    // also run and lead back a page, even where the press is meant to have no effect.
    return true;
  });
  // The content may grow to the full height and scrolls if the text is longer, while the footer
  // stays below it, outside the scroll view.
  return (
    <BaseScreenComponent
      headerTitle={I18n.t("wallet.onboarding.coBadge.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={{ flexGrow: 1 }}>
        <InfoScreenComponent
          image={<Pictogram name={picture} />}
          title={I18n.t(`wallet.onboarding.coBadge.${name}.title`)}
          body={I18n.t(`wallet.onboarding.coBadge.${name}.body`)}
        />
      </ScrollView>
      {footer}
    </BaseScreenComponent>
  );
};

/**
 * For the ends where nothing can be tried again: the service is unavailable, or the search met an
 * error of the service. Closing cancels the flow.
 */
const CloseFooter = () => (
  <FooterWithButtons
    type="SingleButton"
    primary={{
      type: "Outline",
      buttonProps: labelled(I18n.t("global.buttons.close"), useCancel())
    }}
  />
);

/**
 * For a disabled start and a search without any result: close, or read more on a page about cards
 * that aren't enabled for online payments. Reading doesn't cancel, so the flow stays open behind
 * that page.
 */
const CloseOrReadFooter = () => {
  const openTos = useTosPage();
  return (
    <FooterActions
      fixed={false}
      actions={{
        type: "ThreeButtons",
        primary: labelled(I18n.t("global.buttons.close"), useCancel()),
        secondary: labelled(I18n.t("global.buttons.findOutMore"), () =>
          openTos("/cashback/carta-non-abilitata-pagamenti-online")
        )
      }}
    />
  );
};

/**
 * Cancel, or search again from the notice. abi sets the scope of the new request: with a code it
 * goes to that bank, without one it covers all banks. The label should fit what the request does,
 * a retry or a wider search.
 */
const CancelOrSearchFooter = ({ label, abi }: { label: string; abi?: string }) => {
  const dispatch = useZelvoDispatch();
  return (
    <FooterWithButtons
      type="TwoButtonsInlineThird"
      primary={{
        type: "Outline",
        buttonProps: labelled(I18n.t("global.buttons.cancel"), useCancel())
      }}
      secondary={{
        type: "Solid",
        buttonProps: labelled(label, () => dispatch(searchUserCoBadge.request(abi)))
      }}
    />
  );
};

/**
 * Its name begins with "start", so the back control cancels here.
 */
export const CoBadgeStartKoDisabled = () => (
  <Notice name="start.koDisabled" picture="cardIssue" footer={<CloseOrReadFooter />} />
);

/**
 * The other notice from before the search; it offers no further reading, only the close button.
 */
export const CoBadgeStartKoUnavailable = () => (
  <Notice name="start.koUnavailable" picture="fatalError" footer={<CloseFooter />} />
);

/**
 * Repeats the search as it was: the store still holds the selected bank, and its code goes into
 * the new request. If none was selected the value is undefined, and the retry again covers all
 * banks. The selector is a hook, but it runs on each render of this notice, as hooks must.
 */
export const CoBadgeKoTimeout = () => (
  <Notice
    name="search.koTimeout"
    picture="fatalError"
    footer={
      <CancelOrSearchFooter
        label={I18n.t("global.buttons.retry")}
        abi={useZelvoSelector(onboardingCoBadgeAbiSelectedSelector)}
      />
    }
  />
);

/**
 * In contrast to a timeout there is no retry, and the back control does nothing, so the close
 * button is the way out.
 */
export const CoBadgeKoServiceError = () => (
  <Notice name="search.koServiceError" picture="cardIssue" footer={<CloseFooter />} />
);

/** Other banks may have some. */
export const CoBadgeKoSingleBankNotFound = () => (
  <Notice
    name="search.koSingleBankNotFound"
    picture="searchLens"
    footer={<CancelOrSearchFooter label={I18n.t("global.buttons.continue")} />}
  />
);

/**
 * Offers no further search, unlike the notice for a single bank.
 */
export const CoBadgeKoNotFound = () => (
  <Notice name="search.koNotFound" picture="searchLens" footer={<CloseOrReadFooter />} />
);
