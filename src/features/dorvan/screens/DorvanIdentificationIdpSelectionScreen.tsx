import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { View } from "react-native";
import { loadIdps } from "@/app/content/store/contentActions";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import {
  trackDorvanSpidIDPSelected,
  trackDorvanSpidIDPSelection
} from "@/features/dorvan/analytics";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { IdpsGrid } from "@/features/login/components/IdpsGrid";
import { useShuffledIdps } from "@/features/login/components/useShuffledIdps";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

export const DorvanIdentificationIdpSelectionScreen = () => {
  const machine = useEidIssuance();
  const dispatch = useZelvoDispatch();
  const idps = useShuffledIdps();
  useFocusEffect(
    useCallback(() => {
      trackDorvanSpidIDPSelection();
      dispatch(loadIdps.request());
    }, [dispatch])
  );
  useHeaderSecondLevel({ title: I18n.t("authentication.idp_selection.headerTitle") });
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
