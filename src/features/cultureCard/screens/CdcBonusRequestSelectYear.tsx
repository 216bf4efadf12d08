import { useIsFocused } from "@react-navigation/native";
import { Fragment, useEffect, useEffectEvent, useState } from "react";
import { ROUTES } from "@/app/store/routes";
import { getValueOrElse } from "@/core/remoteValue";
import { CheckboxLabel } from "@/design/Selection";
import { VSpacer } from "@/design/Spacers";
import type { Anno } from "@/features/cultureCard/api/records";
import { CdcScreen, useLeaveRequest } from "@/features/cultureCard/components/CdcScreen";
import { selectableYears } from "@/features/cultureCard/components/years";
import { cdcBonusRequestListSelector } from "@/features/cultureCard/store/cdc";
import { cdcSelectedBonus } from "@/features/cultureCard/store/cdcActions";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { H1, H4 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

export const CdcBonusRequestSelectYear = () => {
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  const leave = useLeaveRequest();
  const isFocused = useIsFocused();
  const years = selectableYears(getValueOrElse(useZelvoSelector(cdcBonusRequestListSelector), []));
  /** in the order in which they were ticked */
  const [chosen, setChosen] = useState<ReadonlyArray<Anno>>([]);

  const hasNone = years.length === 0;
  const giveUp = useEffectEvent(() => {
    leave();
    navigate(ROUTES.WORKUNIT_GENERIC_FAILURE);
  });
  useEffect(() => {
    if (isFocused && hasNone) {
      giveUp();
    }
  }, [isFocused, hasNone]);
  if (hasNone) {
    return null;
  }
  return (
    <CdcScreen
      isReady={chosen.length > 0}
      onContinue={() => {
        dispatch(cdcSelectedBonus(chosen.map(year => ({ year }))));
        navigate(CDC_ROUTES.SELECT_RESIDENCE);
      }}
    >
      <H1 role="heading">{I18n.t("bonus.cdc.bonusRequest.selectYear.header")}</H1>
      <VSpacer size={8} />
      <H4 weight="Regular">{I18n.t("bonus.cdc.bonusRequest.selectYear.body")}</H4>
      <VSpacer size={24} />
      {years.map(year => (
        <Fragment key={year}>
          <CheckboxLabel
            label={year}
            checked={chosen.includes(year)}
            onValueChange={() =>
              setChosen(earlier =>
                earlier.includes(year)
                  ? earlier.filter(other => other !== year)
                  : [...earlier, year]
              )
            }
          />
          <VSpacer size={24} />
        </Fragment>
      ))}
    </CdcScreen>
  );
};
