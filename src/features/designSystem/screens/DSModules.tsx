/*
 * Renders a catalogue page of the design system's modules, one section per module, each with its
 * loading, default, badge or long-text states where these apply. Sample props live in constants
 * shared by the boxes of a section; a box spreads them and then overrides the one or two props it
 * is about. The sections are produced by plain functions that the page calls while rendering.
 * There is no state, and wherever a press handler is passed it is the same sample alert.
 */
import type { ImageSourcePropType } from "react-native";
import { contentRepoUrl } from "@/app/config";
import { ModuleAttachment } from "@/design/modules/ModuleAttachment";
import { ModuleCheckout } from "@/design/modules/ModuleCheckout";
import { ModuleCredential } from "@/design/modules/ModuleCredential";
import { ModuleIDP } from "@/design/modules/ModuleIDP";
import { ModuleNavigation } from "@/design/modules/ModuleNavigation";
import { ModulePaymentNotice } from "@/design/modules/ModulePaymentNotice";
import { ModuleSummary } from "@/design/modules/ModuleSummary";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { showSampleAlert as onButtonPress } from "@/features/designSystem/components/sampleAlert";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { sampleHolder } from "@/features/designSystem/sampleHolder";
import { getBadgeTextByPaymentNoticeStatus } from "@/features/messages/paymentBadge";

/**
 * Metro resolves require while bundling, so the path has to stay a literal string. The credential
 * and navigation sections share this image.
 */
const youthCardLogo: ImageSourcePropType = require("@/features/bonus/images/dod_logo.png");

/**
 * Boxes spread this first and put their own props after it. The order matters: in the stress test
 * the later title wins over the one from here.
 */
const attachment = { title: "Nome del documento.pdf", format: "pdf", onPress: onButtonPress };

/**
 * Called as a function and not mounted as a component, like the other render functions here. It
 * therefore has no state or lifecycle of its own, and a hook added inside would belong to
 * DSModules.
 */
const renderModuleAttachment = () => (
  <>
    <DSComponentViewerBox name="ModuleAttachment, loading">
      <ModuleAttachment {...attachment} isLoading />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleAttachment, default variant">
      <ModuleAttachment {...attachment} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleAttachment, stress test">
      <ModuleAttachment {...attachment} title="This is a very loooooooooooooooooooooooong title" />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleAttachment, fetching">
      <ModuleAttachment {...attachment} isFetching />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleAttachment, disabled">
      <ModuleAttachment {...attachment} disabled />
    </DSComponentViewerBox>
  </>
);

/**
 * Holds what the boxes with a title have in common. Status is left out, since it decides whether
 * an amount or a badge text goes with it.
 */
const notice = {
  title: "Codice avviso",
  subtitle: "9999 9999 9999 9999 99",
  onPress: onButtonPress
};
/**
 * The status with an amount to show. Without "as const" the status would widen to string and no
 * longer say which kind of notice this is.
 */
const toBePaid = { paymentNoticeStatus: "default", paymentNoticeAmount: "1.000,00 €" } as const;
/**
 * These statuses come with a badge text in place of an amount. The literal types let one value
 * serve as status, as argument for the badge text and as key, so a status listed twice would give
 * a duplicate key.
 */
const noticeStatuses = ["paid", "error", "expired", "revoked", "canceled"] as const;

/**
 * The last box spreads toBePaid alone and repeats the press handler by hand, because spreading
 * notice would bring its title along.
 */
const renderModulePaymentNotice = () => (
  <>
    <DSComponentViewerBox name="ModulePaymentNotice, loading">
      <ModulePaymentNotice {...notice} {...toBePaid} isLoading />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModulePaymentNotice, default with amount">
      <ModulePaymentNotice {...notice} {...toBePaid} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModulePaymentNotice, various statuses">
      <VStack space={8}>
        {noticeStatuses.map(status => (
          <ModulePaymentNotice
            key={status}
            {...notice}
            paymentNoticeStatus={status}
            badgeText={getBadgeTextByPaymentNoticeStatus(status)}
          />
        ))}
      </VStack>
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModulePaymentNotice, default, without title">
      <ModulePaymentNotice {...toBePaid} subtitle="TARI 2023 - Rata 01" onPress={onButtonPress} />
    </DSComponentViewerBox>
  </>
);

/**
 * A remote image, unlike the bundled ones on this page: its address is put together from the
 * configured content repository when the module loads, and the picture is there only if it can be
 * fetched.
 */
const bancomatPay = { uri: `${contentRepoUrl}/logos/methods/bancomatpay.png` };
/**
 * The call to action is a text plus a handler. The boxes without one drop the text but still pass
 * onPress, so they spread price and not this.
 */
const edit = { ctaText: "Modifica", onPress: onButtonPress };
/**
 * Has neither paymentLogo nor image, which makes it the base for the box without an icon.
 */
const price = { title: "3,50 $", subtitle: "Piú o meno" };

/**
 * The leading picture comes in two forms: paymentLogo takes the name of a known logo, image takes
 * a source. Each box sets one of them at most.
 */
const renderModuleCheckout = () => (
  <>
    <DSComponentViewerBox name="ModuleCheckout, loading">
      <ModuleCheckout isLoading />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCheckout, default">
      <ModuleCheckout
        {...edit}
        paymentLogo="amex"
        title="Amex"
        subtitle={sampleHolder.maskedEmail}
      />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCheckout, default, with image">
      <ModuleCheckout {...edit} image={bancomatPay} title="Paga con Bancomat PAY" />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCheckout, no description">
      <ModuleCheckout {...edit} paymentLogo="amex" title="Amex" />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCheckout, no icon">
      <ModuleCheckout {...edit} {...price} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCheckout, no CTA, with image">
      <ModuleCheckout {...price} image={bancomatPay} onPress={onButtonPress} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCheckout, no CTA">
      <ModuleCheckout {...price} onPress={onButtonPress} />
    </DSComponentViewerBox>
  </>
);

/**
 * "as const" keeps the icon as the literal "fingerprint"; widened to string it would no longer be
 * checked as one particular icon name.
 */
const identity = {
  icon: "fingerprint",
  label: "Identità digitale",
  onPress: onButtonPress
} as const;
/**
 * Used with both the short and the long label, so that the two boxes differ in nothing but the
 * text beside the badge.
 */
const preferred = { text: "predefinita", variant: "info" } as const;

/**
 * The box with an image doesn't spread identity, as that would pass an icon as well. It thereby
 * also goes without onPress, which makes it the one loaded sample here with no press handler.
 */
const renderModuleCredential = () => (
  <>
    <DSComponentViewerBox name="ModuleCredential, loading">
      <ModuleCredential isLoading />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCredential">
      <ModuleCredential {...identity} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCredential, with Badge">
      <ModuleCredential {...identity} badge={preferred} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCredential, with long label">
      <ModuleCredential
        {...identity}
        label="This is a very long long long label"
        badge={preferred}
      />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCredential, with image asset">
      <ModuleCredential
        image={youthCardLogo}
        label="Deviv Orovuro Zurezirav"
        badge={{ text: "già presente", variant: "success" }}
      />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleCredential, fetching">
      <ModuleCredential {...identity} isFetching />
    </DSComponentViewerBox>
  </>
);

/**
 * Base for the samples with an icon. The box with an image borrows the subtitle alone, so that
 * icon and image are not passed together.
 */
const spid = {
  icon: "spid",
  title: "SPID",
  subtitle: "Usa credenziali e app (o SMS)",
  onPress: onButtonPress
} as const;
/**
 * Shared by the normal and the stress test box, which shows how long texts and the badge divide
 * the width.
 */
const toCome = { text: "In arrivo", variant: "blue", outline: true } as const;

const renderModuleNavigation = () => (
  <>
    <DSComponentViewerBox name="ModuleNavigation, loading">
      <ModuleNavigation isLoading />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleNavigation">
      <ModuleNavigation {...spid} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleNavigation, with Image">
      <ModuleNavigation
        image={youthCardLogo}
        title="Deviv Orovuro Zurezirav"
        subtitle={spid.subtitle}
        onPress={onButtonPress}
      />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleNavigation, with Badge">
      <ModuleNavigation {...spid} badge={toCome} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleNavigation, with Badge, stress test">
      <ModuleNavigation
        {...spid}
        title="Testo relativo allo SPID davvero molto lungo"
        subtitle="Usa credenziali e app (o SMS), ma anche qui il testo è molto lungo"
        badge={toCome}
      />
    </DSComponentViewerBox>
  </>
);

/**
 * Each box writes out its props in full, since little is shared. The middle one leaves out the
 * description and names an icon; the other two leave the icon to the module.
 */
const renderModuleSummary = () => (
  <>
    <DSComponentViewerBox name="ModuleSummary, default variant">
      <ModuleSummary
        label="Label name"
        description="This is a description of the element"
        onPress={onButtonPress}
      />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleSummary, custom icon, label only">
      <ModuleSummary icon="chevronRightListItem" label="Label only" onPress={onButtonPress} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleSummary, stress test">
      <ModuleSummary
        label="A very looong loooooooong looooooooooooooong label"
        description="This is a very looooooong description of the element"
        onPress={onButtonPress}
      />
    </DSComponentViewerBox>
  </>
);

/**
 * localLogo is an image bundled with the app. The cast gives the result of require a proper type
 * inside the object literal, where the youth card logo gets it from its annotation.
 */
const provider = {
  name: "Poste ID",
  logo: "",
  localLogo: require("@/features/designSystem/images/posteid.png") as ImageSourcePropType,
  onPress: onButtonPress
};

/**
 * All three boxes show the same provider; one changes the spacing and one the name, so any other
 * difference between them comes from the module itself.
 */
const renderModuleIDP = () => (
  <>
    <DSComponentViewerBox name="ModuleIDP, default variant">
      <ModuleIDP {...provider} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleIDP, loose spacing (saved) variant">
      <ModuleIDP {...provider} withLooseSpacing />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ModuleIDP, default variant, stress test">
      <ModuleIDP {...provider} name="This is a very loooooong IDP provider name" />
    </DSComponentViewerBox>
  </>
);

/**
 * Each call returns a fragment, so a section receives its boxes without a wrapping view around
 * them. To add a module, write another render function and give it a section here.
 */
export const DSModules = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="ModuleAttachment" space={24}>
        {renderModuleAttachment()}
      </SampleSection>
      <SampleSection title="ModulePaymentNotice" space={24}>
        {renderModulePaymentNotice()}
      </SampleSection>
      <SampleSection title="ModuleCheckout" space={24}>
        {renderModuleCheckout()}
      </SampleSection>
      <SampleSection title="ModuleCredential" space={24}>
        {renderModuleCredential()}
      </SampleSection>
      <SampleSection title="ModuleNavigation" space={24}>
        {renderModuleNavigation()}
      </SampleSection>
      <SampleSection title="ModuleSummary" space={24}>
        {renderModuleSummary()}
      </SampleSection>
      <SampleSection title="ModuleIDP" space={24}>
        {renderModuleIDP()}
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
