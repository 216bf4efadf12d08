import type { ZelvoPictogram } from "@/design/Pictogram";
import { trackKestoDocOpening } from "@/features/kesto/analytics";
import type { SignatureRequestDetailView } from "@/features/kesto/api/records";
import {
  kestoEndRequest,
  kestoServiceMessages,
  kestoStartRequest
} from "@/features/kesto/store/kestoActions";
import {
  areKestoServiceMessagesOffSelector,
  areKestoServiceMessagesOnSelector,
  kestoEnvironmentSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useNow } from "@/ui/hooks/useNow";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingComponent } from "@/ui/LoadingComponent";
import { ErrorComponent } from "./ErrorComponent";

interface Outcome {
  readonly pictogram: ZelvoPictogram;
  readonly texts:
    | "expired"
    | "waitForQtsp"
    | "signed"
    | "generic.rejected"
    | "generic.cancelled"
    | "generic.default";
  /** the citizen may write to the public body */
  readonly hasContact?: boolean;
}

const expired: Outcome = { pictogram: "ended", texts: "expired", hasContact: true };

const outcomes: Readonly<
  Record<Exclude<SignatureRequestDetailView["status"], "WAIT_FOR_SIGNATURE">, Outcome>
> = {
  WAIT_FOR_QTSP: { pictogram: "timing", texts: "waitForQtsp" },
  SIGNED: { pictogram: "success", texts: "signed" },
  REJECTED: { pictogram: "umbrellaNew", texts: "generic.rejected", hasContact: true },
  CANCELLED: { pictogram: "ended", texts: "generic.cancelled", hasContact: true }
};

/** Nothing for a request that can be signed now. */
const outcomeOf = (
  { status, expires_at, documents }: SignatureRequestDetailView,
  now: Date
): Outcome | undefined => {
  const expires = status === "WAIT_FOR_SIGNATURE" || status === "REJECTED";
  if (expires && expires_at < now) {
    return expired;
  }
  if (status !== "WAIT_FOR_SIGNATURE") {
    return outcomes[status];
  }
  return documents.length > 0 ? undefined : { pictogram: "umbrellaNew", texts: "generic.default" };
};

export const canBeSigned = (request: SignatureRequestDetailView, now: Date): boolean =>
  outcomeOf(request, now) === undefined;

/** Leads a loaded request on to its documents, or tells why there is nothing to sign. */
export const SuccessComponent = ({
  signatureRequest
}: {
  signatureRequest: SignatureRequestDetailView;
}) => {
  const dispatch = useZelvoDispatch();
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const outcome = outcomeOf(signatureRequest, useNow());
  const areMessagesOn = useZelvoSelector(areKestoServiceMessagesOnSelector);
  const areMessagesOff = useZelvoSelector(areKestoServiceMessagesOffSelector);
  const isSigned = outcome?.texts === "signed";
  const isUnderWay = outcome?.texts === "waitForQtsp";
  // the documents of a signed one have most likely come, unless it is known that they couldn't
  const lacksMessages = (isSigned && areMessagesOff) || (isUnderWay && !areMessagesOn);
  useOnFirstRender(
    () => dispatch(kestoServiceMessages.request({ turnOn: false })),
    () => (isSigned || isUnderWay) && !areMessagesOn
  );

  useWhenInFront(!outcome && signatureRequest, ({ expires_at, documents }) => {
    trackKestoDocOpening(expires_at, documents.length, environment);
    dispatch(kestoStartRequest());
  });

  if (!outcome) {
    return <LoadingComponent />;
  }
  const { pictogram, texts, hasContact } = outcome;
  return (
    <ErrorComponent
      pictogram={pictogram}
      title={I18n.t(`features.kesto.errors.${texts}.title`)}
      subTitle={
        lacksMessages
          ? I18n.t("features.kesto.thankYouPage.noMessages")
          : I18n.t(`features.kesto.errors.${texts}.subTitle`)
      }
      email={hasContact || lacksMessages ? signatureRequest.issuer.email : undefined}
      onPress={() => dispatch(kestoEndRequest())}
    />
  );
};
