import { ScrollView } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { ContentWrapper, VStack } from "@/design/Stack";
import { Body, H3 } from "@/design/Text";
import {
  isLoadingTrialStatusSelector,
  isUpdatingTrialStatusSelector,
  trialStatusSelector,
  trialSystemActivationStatus,
  trialSystemActivationStatusUpsert
} from "@/features/dorvan/store/trialSystem";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

const TRIAL = "test-trial-id";

/** The citizen's part in a pilot programme that exists only for tests. */
export const TrialSystemPlayground = () => {
  const dispatch = useZelvoDispatch();
  const status = useZelvoSelector(trialStatusSelector(TRIAL));
  const isLoading = useZelvoSelector(isLoadingTrialStatusSelector(TRIAL));
  const isUpdating = useZelvoSelector(isUpdatingTrialStatusSelector(TRIAL));
  useHeaderSecondLevel({ title: "Sistema di  Sperimentazione Playground" });
  useOnFirstRender(() => dispatch(trialSystemActivationStatus.request(TRIAL)));
  const isOutside = !status || status === "UNSUBSCRIBED";
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 16 }}>
      <ContentWrapper>
        <VStack space={16}>
          <H3 role="heading">Sperimentazione di Dorvan</H3>
          <Body>
            Stato attuale: <Body weight="Semibold">{status ?? "Non presente"}</Body>
          </Body>
          {!isLoading && isOutside && (
            <ButtonSolid
              fullWidth
              label={I18n.t("profile.main.trial.titleSection")}
              loading={isUpdating}
              onPress={() => dispatch(trialSystemActivationStatusUpsert.request(TRIAL))}
            />
          )}
          {!isLoading && !isOutside && (
            // nothing ends such a subscription yet
            <ButtonSolid fullWidth color="danger" label="Disiscriviti" onPress={() => undefined} />
          )}
        </VStack>
      </ContentWrapper>
    </ScrollView>
  );
};
