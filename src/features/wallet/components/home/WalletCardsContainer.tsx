import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import {
  DorvanDiscoveryBanner,
  DorvanUpcomingWalletBanner,
  DorvanWalletReadyBanner
} from "@/features/dorvan/components/DorvanBanners";
import {
  DorvanEidInfoBottomSheetContent,
  DorvanEidInfoBottomSheetTitle
} from "@/features/dorvan/components/DorvanEidInfoBottomSheet";
import {
  isDorvanActivatedSelector,
  isDorvanAvailableSelector
} from "@/features/dorvan/store/dorvan";
import { WalletCardSkeleton } from "@/features/wallet/components/cards/WalletCards";
import { WalletCardsCategoryContainer } from "@/features/wallet/components/cards/WalletCardsCategoryContainer";
import { missingContentsOf } from "@/features/wallet/store/contents";
import {
  selectIsWalletCardsLoading,
  selectWalletCards,
  selectWalletCategoryFilter,
  selectWalletDorvanCards,
  selectWalletOtherCards
} from "@/features/wallet/store/wallet";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { Moving } from "@/platform/Moving";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { NotLoaded } from "@/ui/NotLoaded";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { WalletEmptyScreenContent } from "./WalletEmptyScreenContent";

/** More cards than these are shown in a stack. */
const CARDS_IN_FULL = 4;
/** the sheet's title takes two lines */
const SHEET_BOTTOM_PADDING = 128;

const DorvanBanners = () => (
  <>
    <DorvanUpcomingWalletBanner bottomSpacing={24} />
    <DorvanDiscoveryBanner ignoreMargins closable={false} />
  </>
);

const DorvanCardsContainer = ({ isStacked }: { isStacked: boolean }) => {
  const navigation = useZelvoNavigation();
  const cards = useZelvoSelector(selectWalletDorvanCards);
  const isActivated = useZelvoSelector(isDorvanActivatedSelector);
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal(
    {
      title: <DorvanEidInfoBottomSheetTitle />,
      component: (
        <DorvanEidInfoBottomSheetContent navigation={navigation} dismiss={next => dismiss(next)} />
      )
    },
    SHEET_BOTTOM_PADDING
  );
  return (
    <>
      <WalletCardsCategoryContainer
        cards={cards}
        isStacked={isStacked}
        header={
          isActivated
            ? {
                iconName: "legalValue",
                iconColor: "blueZelvo-500",
                label: I18n.t("features.wallet.cards.categories.dorvan"),
                endElement: {
                  type: "buttonLink",
                  componentProps: {
                    label: I18n.t("features.dorvan.presentation.bottomSheets.eidInfo.triggerLabel"),
                    onPress: present
                  }
                }
              }
            : undefined
        }
        topElement={<DorvanWalletReadyBanner />}
      />
      {isActivated && bottomSheet}
    </>
  );
};

const OtherCardsContainer = ({ isStacked }: { isStacked: boolean }) => {
  const cards = useZelvoSelector(selectWalletOtherCards);
  const isActivated = useZelvoSelector(isDorvanActivatedSelector);
  return (
    cards.length > 0 && (
      <WalletCardsCategoryContainer
        cards={cards}
        isStacked={isStacked}
        header={
          isActivated ? { label: I18n.t("features.wallet.cards.categories.other") } : undefined
        }
      />
    )
  );
};

/** Some of what the citizen has may be missing: it isn't said that they have none. */
const MissingCards = () => {
  const { dispatch, getState } = useZelvoStore();
  return (
    <NotLoaded
      testID="wallet_not_loaded"
      onRetry={() => {
        for (const request of missingContentsOf(getState())) {
          dispatch(request());
        }
      }}
    />
  );
};

interface WalletCardsContainerProps {
  /** undefined until all has had an answer, or a failure */
  isIncomplete: boolean | undefined;
}

export const WalletCardsContainer = ({ isIncomplete }: WalletCardsContainerProps) => {
  const isLoading = useZelvoSelector(selectIsWalletCardsLoading);
  const count = useZelvoSelector(selectWalletCards).length;
  const filter = useZelvoSelector(selectWalletCategoryFilter);
  const isDorvanAvailable = useZelvoSelector(isDorvanAvailableSelector);
  if (count === 0) {
    return (
      <>
        <DorvanBanners />
        {isLoading || isIncomplete === undefined ? (
          <>
            {/* as the documents' section ends, also without any */}
            {isDorvanAvailable && <VSpacer size={24} />}
            <WalletCardSkeleton />
          </>
        ) : isIncomplete ? (
          <MissingCards />
        ) : (
          <WalletEmptyScreenContent />
        )}
      </>
    );
  }
  const isStacked = count > CARDS_IN_FULL;
  return (
    <Moving style={ZelvoStyles.flex}>
      <DorvanBanners />
      {isDorvanAvailable && filter !== "other" && <DorvanCardsContainer isStacked={isStacked} />}
      {filter !== "dorvan" && <OtherCardsContainer isStacked={isStacked} />}
      {filter !== "dorvan" && isIncomplete && <MissingCards />}
    </Moving>
  );
};
