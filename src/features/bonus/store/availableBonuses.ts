/** The catalogue of bonuses, as the citizen may see it. */
import { createSelector } from "@reduxjs/toolkit";
import { type BonusAvailable, BonusVisibilityEnum } from "@/api/content/bonuses";
import { cdcEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { servicesByIdSelector } from "@/features/services/store/details";

/** The youth card. */
export const ID_DOD_TYPE = 3;
/** The culture card. */
export const ID_CDC_TYPE = 4;

/** Which bonuses this build knows, and offers. */
export const mapBonusIdFeatureFlag = (): ReadonlyMap<number, boolean> =>
  new Map([
    [ID_DOD_TYPE, true],
    [ID_CDC_TYPE, cdcEnabled]
  ]);

export const experimentalAndVisibleBonus = ({ visibility }: BonusAvailable): boolean =>
  visibility === BonusVisibilityEnum.experimental || visibility === BonusVisibilityEnum.visible;

export const allAvailableBonusTypesSelector = ({ bonus }: GlobalState) => bonus.availableBonusTypes;
export const isAvailableBonusLoadingSelector = (state: GlobalState) =>
  pot.isLoading(allAvailableBonusTypesSelector(state));
/** @public */
export const isAvailableBonusErrorSelector = (state: GlobalState) =>
  pot.isError(allAvailableBonusTypesSelector(state));
export const isAvailableBonusNoneErrorSelector = (state: GlobalState) => {
  const bonuses = allAvailableBonusTypesSelector(state);
  return pot.isNone(bonuses) && pot.isError(bonuses);
};

export const supportedAvailableBonusSelector = createSelector(
  allAvailableBonusTypesSelector,
  (bonuses): ReadonlyArray<BonusAvailable> => {
    const isOffered = mapBonusIdFeatureFlag();
    return pot
      .getOrElse(bonuses, [])
      .filter(bonus => isOffered.get(bonus.id_type) && experimentalAndVisibleBonus(bonus));
  }
);

/** Whether or not it is offered. */
export const availableBonusTypesSelectorFromId = (id: number) =>
  createSelector(allAvailableBonusTypesSelector, bonuses =>
    pot.toUndefined(bonuses)?.find(({ id_type }) => id_type === id)
  );

/** The service that stands for a bonus, once its details are there. */
export const serviceFromAvailableBonusSelector = (id: number) =>
  createSelector(supportedAvailableBonusSelector, servicesByIdSelector, (bonuses, services) => {
    const serviceId = bonuses.find(({ id_type }) => id_type === id)?.service_id;
    return serviceId ? pot.toUndefined(services[serviceId] ?? pot.none) : undefined;
  });
