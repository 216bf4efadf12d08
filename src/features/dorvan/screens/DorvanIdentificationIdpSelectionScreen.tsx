import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { View } from "react-native";
import { idpsRemoteValueSelector } from "@/app/content/store/content";
import { loadIdps } from "@/app/content/store/contentActions";
import { idps as builtInIdps } from "@/app/content/store/idps";
import { isReady } from "@/core/remoteValue";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import {
  trackDorvanSpidIDPSelected,
  trackDorvanSpidIDPSelection
} from "@/features/dorvan/analytics";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { IdpsGrid, randomOrderIdps } from "@/features/login/components/IdpsGrid";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

export const DorvanIdentificationIdpSelectionScreen = () => {
  const machine = useEidIssuance();
  const { dispatch, getState } = useZelvoStore();
  // a provider doesn't move away under the finger: what loads meanwhile is for the next time
  const [idps] = useState(() => {
    const remote = idpsRemoteValueSelector(getState());
    return randomOrderIdps(isReady(remote) ? remote.value.items : builtInIdps);
  });
  useFocusEffect(
    useCallback(() => {
      trackDorvanSpidIDPSelection();
      dispatch(loadIdps.request());
    }, [dispatch])
  );
  useHeaderSecondLevel({ title: "" });
  return (
    <View style={ZelvoStyles.flex}>
      <IdpsGrid
        idps={idps}
        onIdpSelected={idp => {
          trackDorvanSpidIDPSelected({ idp: idp.name });
          machine.send({ type: "select-spid-idp", idp });
        }}
        footerComponent={<VSpacer size={24} />}
      />
    </View>
  );
};
