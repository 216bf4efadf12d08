/** The initiatives that a payment method can take part in, each with a switch. */
import { Fragment } from "react";
import * as pot from "@/core/pot";
import { Divider } from "@/design/Divider";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import type { InitiativesStatusDTO } from "@/features/varek/api/instruments";
import {
  varekInitiativesInstrumentDelete,
  varekInitiativesInstrumentEnroll
} from "@/features/varek/store/walletActions";
import { varekInitiativeFromInstrumentPotSelector } from "@/features/varek/store/walletSelectors";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/**
 * One row: the initiative as the list last described it, and the method to link it to.
 */
interface RowProps {
  item: InitiativesStatusDTO;
  /** the payment method */
  idWallet: string;
}

/**
 * Combines two sources: the item gives the name, the status and the instrument id, while the pot
 * in the store tells whether the link is on and whether that is still being found out.
 */
const VarekInitiativeListItemSwitch = ({ item, idWallet }: RowProps) => {
  const dispatch = useZelvoDispatch();
  const { initiativeId, initiativeName, status, idInstrument } = item;
  // The pair that identifies a link. The selector and both requests share it, so the state that is
  // read belongs to the link that is changed.
  const link = { initiativeId, idWallet };
  const isActive = useZelvoSelector(varekInitiativeFromInstrumentPotSelector(link));
  const isLoading = pot.isLoading(isActive);
  // In both cases a request has been made but not completed. The badge for it waits until loading
  // is over, so a row does not show both at once.
  const isPending =
    status === "PENDING_ENROLLMENT_REQUEST" || status === "PENDING_DEACTIVATION_REQUEST";

  // Ignores the new value of the switch and decides by the status in the list. Unlinking needs the
  // instrument id: ACTIVE with "M1" sends a delete request, while INACTIVE, or ACTIVE without an
  // id, sends an enroll request.
  const change = () =>
    dispatch(
      status === "ACTIVE" && idInstrument !== undefined
        ? varekInitiativesInstrumentDelete.request({ ...link, instrumentId: idInstrument })
        : varekInitiativesInstrumentEnroll.request(link)
    );

  // A pot without a value gives undefined, which is neither on nor off.
  return (
    <ListItemSwitch
      label={initiativeName}
      value={pot.toUndefined(isActive)}
      isLoading={isLoading}
      badge={
        isPending && !isLoading
          ? { text: I18n.t("varek.wallet.initiativePairing.pendingStatus"), variant: "blue" }
          : undefined
      }
      onSwitchValueChange={change}
    />
  );
};

interface ListProps {
  initiatives: ReadonlyArray<InitiativesStatusDTO>;
  idWallet: string;
}

/**
 * Puts a divider before each row but the first, so three initiatives get two dividers and an empty
 * list gets none. The initiative id is the key and must be unique within the list.
 */
export const VarekInstrumentInitiativesList = ({ initiatives, idWallet }: ListProps) =>
  initiatives.map((item, index) => (
    <Fragment key={item.initiativeId}>
      {index > 0 && <Divider />}
      <VarekInitiativeListItemSwitch item={item} idWallet={idWallet} />
    </Fragment>
  ));
