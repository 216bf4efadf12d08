/**
 * How a screen changes the profile and learns what came of it:
 *
 *   const { update, isUpdating } = useProfileUpdate({
 *     onSuccess: () => ZelvoToast.success(…),
 *     onFailure: () => ZelvoToast.error(…)
 *   });
 *   update({ is_email_enabled: false });
 *
 * Once no update runs any more, one of the two is called, also when the screen has gone: `onSuccess` if the
 * profile then holds what was asked, else `onFailure`. After a logout neither is. `isUpdating` tells of this
 * screen's update; `profileIsUpdatingSelector` also of others'.
 */
import { useState } from "react";
import type { InitializedProfile } from "@/api/backend/profile";
import * as pot from "@/core/pot";
import { holdsUpdate, profileSelector } from "@/features/profile/store/profile";
import { type ProfileUpdate, profileUpsert } from "@/features/profile/store/profileActions";
import { useZelvoStore } from "@/ui/hooks/store";

interface Outcomes {
  onSuccess?: (update: ProfileUpdate) => void;
  onFailure: (update: ProfileUpdate) => void;
}

type Store = ReturnType<typeof useZelvoStore>;

/** The profile as the last update has left it; nothing after a logout. */
const profileAfterUpdates = (store: Store) =>
  new Promise<InitializedProfile | undefined>(resolve => {
    const check = () => {
      const profile = profileSelector(store.getState());
      if (!pot.isLoadingOrUpdating(profile)) {
        stop();
        resolve(pot.toUndefined(profile));
      }
    };
    const stop = store.subscribe(check);
    check();
  });

export const useProfileUpdate = ({ onSuccess, onFailure }: Outcomes) => {
  const store = useZelvoStore();
  const [isUpdating, setIsUpdating] = useState(false);
  const update = async (wanted: ProfileUpdate) => {
    store.dispatch(profileUpsert.request(wanted));
    setIsUpdating(true);
    const profile = await profileAfterUpdates(store);
    setIsUpdating(false);
    if (profile && holdsUpdate(profile, wanted)) {
      onSuccess?.(wanted);
    } else if (profile) {
      onFailure(wanted);
    }
  };
  return { update: (wanted: ProfileUpdate) => void update(wanted), isUpdating };
};
