import { useMemo, useState } from "react";
import * as pot from "@/core/pot";
import { Alert } from "@/design/Alert";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { RadioGroup, type RadioItem } from "@/design/RadioGroup";
import {
  mapPaymentMethodToRadioItem,
  mapUserWalletToRadioItem
} from "@/features/payments/checkoutItems";
import {
  paymentsGetPaymentUserMethodsAction,
  selectPaymentMethodAction
} from "@/features/payments/store/checkoutActions";
import {
  walletPaymentAllMethodsSelector,
  walletPaymentAmountSelector,
  walletPaymentEnabledUserWalletsSelector,
  walletPaymentSelectedPaymentMethodIdOptionSelector,
  walletPaymentSelectedWalletIdOptionSelector,
  walletPaymentUserWalletsSelector,
  walletRecentPaymentMethodSelector
} from "@/features/payments/store/checkoutSelectors";
import { centsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { NotLoaded } from "@/ui/NotLoaded";
import { CheckoutPaymentMethodsListSkeleton } from "./CheckoutPaymentMethodsListSkeleton";

type Items = ReadonlyArray<RadioItem<string>>;

const given = (items: ReadonlyArray<RadioItem<string> | undefined>): Items =>
  items.filter(item => item !== undefined);

/** What can pay the notice, each method once: the last one used, those saved, and all kinds. */
const useMethodGroups = () => {
  const today = useToday();
  const amount = pot.getOrElse(useZelvoSelector(walletPaymentAmountSelector), 0);
  const recent = useZelvoSelector(state => walletRecentPaymentMethodSelector(state, today));
  const saved = pot.toUndefined(
    useZelvoSelector(state => walletPaymentEnabledUserWalletsSelector(state, today))
  );
  const all = pot.toUndefined(useZelvoSelector(walletPaymentAllMethodsSelector));
  return useMemo(() => {
    const amountInEuro = centsToAmount(amount);
    const recentItem =
      recent &&
      ("walletId" in recent
        ? mapUserWalletToRadioItem(recent, saved)
        : mapPaymentMethodToRadioItem(recent, amountInEuro));
    const others = (items: Items) => items.filter(({ id }) => id !== recentItem?.id);
    return {
      recent: given([recentItem]),
      saved: others(given((saved ?? []).map(wallet => mapUserWalletToRadioItem(wallet, saved)))),
      others: others((all ?? []).map(method => mapPaymentMethodToRadioItem(method, amountInEuro)))
    };
  }, [amount, recent, saved, all]);
};

interface GroupProps {
  title: string;
  items: Items;
  selectedItem: string | undefined;
  onPress: (id: string) => void;
}

const Group = ({ title, items, ...choice }: GroupProps) =>
  items.length > 0 && (
    <>
      <ListItemHeader label={title} />
      <RadioGroup type="radioListItem" items={items} {...choice} />
    </>
  );

export const CheckoutPaymentMethodsList = () => {
  const dispatch = useZelvoDispatch();
  const groups = useMethodGroups();
  const userWallets = useZelvoSelector(walletPaymentUserWalletsSelector);
  const saved = pot.toUndefined(userWallets);
  const all = pot.toUndefined(useZelvoSelector(walletPaymentAllMethodsSelector));
  const selectedWalletId = useZelvoSelector(walletPaymentSelectedWalletIdOptionSelector);
  const selectedMethodId = useZelvoSelector(walletPaymentSelectedPaymentMethodIdOptionSelector);
  /** the groups for which the citizen has closed the warning that some methods are off */
  const [understood, setUnderstood] = useState<typeof groups>();
  const isAnyOff = Object.values(groups)
    .flat()
    .some(({ disabled }) => disabled);

  const select = (id: string) => {
    const userWallet = saved?.find(({ walletId }) => walletId === id);
    const paymentMethod = userWallet ? undefined : all?.find(method => method.id === id);
    if (userWallet || paymentMethod) {
      dispatch(selectPaymentMethodAction({ userWallet, paymentMethod }));
    }
  };
  return (
    <>
      {isAnyOff && understood !== groups && (
        <Alert
          variant="warning"
          content={I18n.t("wallet.payment.methodSelection.alert.body")}
          action={I18n.t("wallet.payment.methodSelection.alert.cta")}
          onPress={() => setUnderstood(groups)}
        />
      )}
      <Group
        title={I18n.t("wallet.payment.methodSelection.latestMethod")}
        items={groups.recent}
        selectedItem={selectedWalletId ?? selectedMethodId}
        onPress={select}
      />
      <Group
        title={I18n.t("wallet.payment.methodSelection.yourMethods")}
        items={groups.saved}
        selectedItem={selectedWalletId}
        onPress={select}
      />
      {saved === undefined && (
        <>
          <ListItemHeader label={I18n.t("wallet.payment.methodSelection.yourMethods")} />
          {pot.isLoading(userWallets) ? (
            <CheckoutPaymentMethodsListSkeleton size={1} />
          ) : (
            <NotLoaded onRetry={() => dispatch(paymentsGetPaymentUserMethodsAction.request({}))} />
          )}
        </>
      )}
      <Group
        title={I18n.t("wallet.payment.methodSelection.otherMethods")}
        items={groups.others}
        selectedItem={selectedWalletId === undefined ? selectedMethodId : undefined}
        onPress={select}
      />
    </>
  );
};
