/*
 * Fills BonusCardScreenComponent with sample data, so that the layout can be seen without a real
 * bonus. The logo and the organisation's name come from one sample body and the status text from
 * the translations; the rest is literal. The handlers just show alerts.
 */
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Tag } from "@/design/Tag";
import { Body } from "@/design/Text";
import { cultureMinistry, logoOfBody } from "@/features/designSystem/sampleBodies";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { BonusCardScreenComponent } from "@/ui/bonusCard/BonusCardScreenComponent";

/**
 * Filler for the page body; a longer paragraph follows it, so the spacing between two blocks of
 * text can be seen.
 */
const shortParagraph =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat. Duis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur. Excepteur sint occaecat cupidatat non proident, sunt in culpa qui officia deserunt mollit anim id est laborum.";
const longParagraph =
  "Sed ut perspiciatis unde omnis iste natus error sit voluptatem accusantium doloremque laudantium, totam rem aperiam, eaque ipsa quae ab illo inventore veritatis et quasi architecto beatae vitae dicta sunt explicabo. Nemo enim ipsam voluptatem quia voluptas sit aspernatur aut odit aut fugit, sed quia consequuntur magni dolores eos qui ratione voluptatem sequi nesciunt. Neque porro quisquam est, qui dolorem ipsum quia dolor sit amet, consectetur, adipisci velit, sed quia non numquam eius modi tempora incidunt ut labore et dolore magnam aliquam quaerat voluptatem. Ut enim ad minima veniam, quis nostrum exercitationem ullam corporis suscipit laboriosam, nisi ut aliquid ex ea commodi consequatur? Quis autem vel eum iure reprehenderit qui in ea voluptate velit esse quam nihil molestiae consequatur, vel illum qui dolorem eum fugiat quo voluptas nulla pariatur?";

/**
 * One cultureMinistry object supplies both logo and name, so they stay in step when the sample
 * body is changed. In the counters, progress is typed by hand and not worked out from the amount,
 * which is an already formatted string. Changing one leaves the other as it is.
 */
export const DSBonusCardScreen = () => (
  <BonusCardScreenComponent
    logoUris={[logoOfBody(cultureMinistry)]}
    name="18app"
    organizationName={cultureMinistry.name}
    status={<Tag variant="info" text={I18n.t("bonusCard.paused")} />}
    counters={[
      { type: "ValueWithProgress", label: "Disponibile", value: "9.999,99 €", progress: 0.2 },
      { type: "Value", label: "Da rimborsare", value: "9.999,99 €" }
    ]}
    headerAction={{ icon: "info", accessibilityLabel: "info", onPress: () => alert.show("info") }}
    actions={{
      type: "SingleButton",
      primary: {
        label: "Autorizza una transazione",
        // Shows a message and leaves the counters and the status tag as they are, since the screen
        // keeps no state.
        onPress: () => alert.show("Autorizzata!")
      }
    }}
  >
    <VSpacer size={16} />
    <ContentWrapper>
      <Body>{shortParagraph}</Body>
      <VSpacer size={16} />
      <Body>{longParagraph}</Body>
    </ContentWrapper>
  </BonusCardScreenComponent>
);
