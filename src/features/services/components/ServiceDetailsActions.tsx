/*
 * Turns a service's calls to action into buttons and ranks them by whether the service is special.
 * `buttonOf` makes the props once, so the same action can be drawn as a solid, outlined or link
 * button and is tracked alike. A special service gives the top place to `ServiceSpecialAction`,
 * which moves its own actions one step down.
 */
import { StyleSheet, View } from "react-native";
import type { ServicePublic } from "@/api/backend/services";
import { ButtonLink, ButtonOutline, ButtonSolid } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { trackAuthenticationStart } from "@/features/fims/analytics";
import { trackServiceDetailsCtaTapped } from "@/features/services/analytics";
import type { ServiceMetadataInfo } from "@/features/services/store/details";
import { type CTA, type CTAS, handleCtaAction } from "@/navigation/links/callsToAction";
import { NavigationService } from "@/navigation/service/NavigationService";
import { ServiceSpecialAction } from "./ServiceSpecialAction";

interface ServiceDetailsActionsProps {
  service: ServicePublic;
  info: ServiceMetadataInfo;
  ctas: CTAS | undefined;
  /** a link asks for the service to be switched on */
  activate: boolean | undefined;
}

/** The buttons that a service brings, below the one that the app has for a special service. */
export const ServiceDetailsActions = ({
  service,
  info,
  ctas,
  activate
}: ServiceDetailsActionsProps) => {
  // Without a call to action it returns undefined, which the markup below takes as "no button".
  const buttonOf = (cta: CTA | undefined, cta_category: "custom_1" | "custom_2") =>
    cta && {
      label: cta.text,
      accessibilityLabel: cta.text,
      onPress: () => {
        const { service_id, service_name, organization_name, organization_fiscal_code } = service;
        trackServiceDetailsCtaTapped({ cta_category, service_id });
        // The callback gets the kind of action that is being handled; only "fims" starts an
        // authentication, so only that one is tracked a second time.
        handleCtaAction(cta, NavigationService.linkTo, kind => {
          if (kind === "fims") {
            trackAuthenticationStart(
              { service_id, service_name, organization_name, organization_fiscal_code },
              cta.text,
              "service_detail"
            );
          }
        });
      }
    };
  const first = buttonOf(ctas?.cta_1, "custom_1");
  const second = buttonOf(ctas?.cta_2, "custom_2");
  // An ordinary service with two actions shows a solid first and a link for the second. A special
  // one with two shows its own button, the first outlined and the second as a link. A special one
  // with only the first shows that as the link, since the outlined button needs both.
  const link = second ?? (info.isSpecialService ? first : undefined);
  return (
    <>
      {info.isSpecialService ? (
        <ServiceSpecialAction
          serviceId={service.service_id}
          activate={activate}
          customSpecialFlowOpt={info.customSpecialFlow}
        />
      ) : (
        first && <ButtonSolid fullWidth {...first} />
      )}
      {info.isSpecialService && first && second && (
        <>
          <VSpacer size={8} />
          <ButtonOutline fullWidth {...first} />
        </>
      )}
      {link && (
        <View style={styles.link}>
          <VSpacer size={16} />
          <ButtonLink {...link} />
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  link: { alignSelf: "center" }
});
