import { failureLog } from "@/features/login/spidErrors";
import { useAssistanceLog } from "@/features/support/hooks";
import { loginFailure, loginSuccess } from "@/session/store/authenticationActions";
import { useZelvoStore } from "@/ui/hooks/store";

/** Tells the app how a SPID login ended. */
export const useSpidLoginOutcome = (idpId: string | undefined) => {
  const { dispatch } = useZelvoStore();
  const log = useAssistanceLog();
  return {
    fail: (errorCode: string | undefined) => {
      const error = new Error(`login failure with code ${errorCode ?? "n/a"}`);
      dispatch(loginFailure({ error, idp: idpId ?? "n/a" }));
      log(failureLog(errorCode));
    },
    succeed: (token: string) => {
      log("login success");
      if (idpId !== undefined) {
        dispatch(loginSuccess({ token, idp: idpId }));
      }
    }
  };
};
