import { useFocusEffect } from "@react-navigation/native";
import { trackDorvanCieCardVerifyFailure } from "@/features/dorvan/analytics";
import { useCieErrorActions } from "@/features/dorvan/hooks/useCieErrorActions";
import { CieExpiredOrInvalid } from "@/features/login/components/cieResults";

export const DorvanCieExpiredOrInvalidScreen = () => {
  useFocusEffect(trackDorvanCieCardVerifyFailure);
  const { close } = useCieErrorActions();
  return <CieExpiredOrInvalid close={close} />;
};
