/*
 * Shows the current list items, one section for each kind, with fixed sample data. Each section is
 * built by a render function that uses no hooks, so the screen can call it as a plain function.
 * Handlers, end elements and common props are shared constants, spread or passed into the samples.
 * Presses only show alerts; nothing here navigates or keeps state.
 */
import { bankLogoUrl } from "@/api/content/banks";
import type { NonEmptyString } from "@/core/codecs/strings";
import { Icon } from "@/design/Icon";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ListItemNavAlert } from "@/design/listItems/ListItemNavAlert";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { VStack } from "@/design/Stack";
import { DodMerchantDiscountItem } from "@/features/bonus/components/merchants/DodModuleDiscount";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleRows } from "@/features/designSystem/components/SampleRows";
import { showSampleAlert as onButtonPress } from "@/features/designSystem/components/sampleAlert";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { getBadgeTextByTransactionStatus } from "@/features/payments/transactionBadge";
import { getLogoForInstitution } from "@/features/services/api/logos";
import { BankPreviewItem } from "@/features/wallet/components/payment/PaymentLogos";
import { alert } from "@/platform/alert";

/**
 * Only shows an alert with a title and a message; the handler itself puts nothing on the
 * clipboard.
 */
const onCopyButtonPress = () => alert.show("Copied!", "Value copied");

/**
 * Long enough to show how an item copes with a value that doesn't fit on one line. Used for both
 * the navigation and the info items.
 */
const longTitle = "A looong looooooong looooooooong looooooooooong title";

/**
 * Groups the samples by what sits around the text: first the usual chevron, then the same item
 * with hideChevron, then the alert item with and without its icon. The badge goes in through
 * topElement, and the badge sample is repeated in the second group so that both layouts can be
 * compared.
 */
const renderListItemNav = () => (
  <>
    <SampleRows name="ListItemNav">
      <ListItemNav value="Value" onPress={onButtonPress} />
      <ListItemNav value="Value" description="Description" onPress={onButtonPress} />
      <ListItemNav value={longTitle} description="Description" onPress={onButtonPress} />
      <ListItemNav value="Value" icon="gallery" onPress={onButtonPress} />
      <ListItemNav value="Value" description="Description" icon="gallery" onPress={onButtonPress} />
      <ListItemNav
        value="Value"
        description="This is a list item nav with badge"
        topElement={{ badgeProps: { text: "Novità", variant: "blue" } }}
        onPress={onButtonPress}
      />
    </SampleRows>
    <SampleRows name="ListItemNav, without chevron">
      <ListItemNav
        hideChevron
        value="Value"
        description="This is a list item nav without chevron icon"
        onPress={onButtonPress}
      />
      <ListItemNav
        hideChevron
        value="Value"
        description="This is a list item nav with badge without chevron"
        topElement={{ badgeProps: { text: "Novità", variant: "blue" } }}
        onPress={onButtonPress}
      />
    </SampleRows>
    <SampleRows name="ListItemNavAlert">
      <ListItemNavAlert value="Value" onPress={onButtonPress} />
      <ListItemNavAlert value="Value" description="Description" onPress={onButtonPress} />
      <ListItemNavAlert withoutIcon value="Value" onPress={onButtonPress} />
      <ListItemNavAlert
        withoutIcon
        value="Value"
        description="Description"
        onPress={onButtonPress}
      />
    </SampleRows>
  </>
);

/**
 * The address is given in braces because "\n" is an escape only in a JavaScript string; in a
 * quoted JSX attribute it would show as a backslash and an n. The other values are single lines,
 * grouped by hand where they need spaces.
 */
const renderListItemInfoCopy = () => (
  <SampleRows name="ListItemInfoCopy">
    <ListItemInfoCopy label="Label" value="Value" onPress={onCopyButtonPress} />
    <ListItemInfoCopy
      label="Codice fiscale"
      value="82003830161"
      icon="institution"
      onPress={onCopyButtonPress}
    />
    <ListItemInfoCopy
      label="Carta di credito"
      value="4000 1234 5678 9010"
      icon="creditCard"
      onPress={onCopyButtonPress}
    />
    <ListItemInfoCopy
      label="Indirizzo"
      value={"Via Roma, 12\n24100 Bergamo (BG)"}
      onPress={onCopyButtonPress}
    />
  </SampleRows>
);

/**
 * End elements are described as data: type selects the kind and componentProps holds the props for
 * that kind. The const assertion keeps type a literal, so TypeScript can tell the kinds apart.
 * Shared by the info and header samples.
 */
const editLink = {
  type: "buttonLink",
  componentProps: { label: "Modifica", onPress: onButtonPress }
} as const;
/**
 * An icon button has no visible text, so the accessibility label is what a screen reader can
 * announce.
 */
const infoButton = {
  type: "iconButton",
  componentProps: { icon: "info", accessibilityLabel: "info", onPress: onButtonPress }
} as const;

/**
 * Runs from a bare label and value to items with an icon and each of the three end elements: link,
 * icon button and badge. Unlike the other items, these get no onPress of their own; a press is
 * handled only by the link or the button at the end.
 */
const renderListItemInfo = () => (
  <SampleRows name="ListItemInfo">
    <ListItemInfo label="Label" value="Value" />
    <ListItemInfo label="Label" value={longTitle} />
    <ListItemInfo icon="creditCard" label="Label" value={longTitle} endElement={editLink} />
    <ListItemInfo icon="psp" label="Label" value={longTitle} endElement={infoButton} />
    <ListItemInfo
      icon="psp"
      label="Label"
      value={longTitle}
      endElement={{ type: "badge", componentProps: { text: "pagato", variant: "success" } }}
    />
    <ListItemInfo label="Label" value="Value" icon="gallery" />
  </SampleRows>
);

/**
 * Repeats the end elements of the info samples on headers, first without and then with an icon.
 * The icon prop is called iconName here but icon on ListItemInfo, so props can't be copied from
 * one to the other unchanged.
 */
const renderListItemHeader = () => (
  <>
    <DSComponentViewerBox name="ListItemHeader, without icon">
      <ListItemHeader label="Label" />
      <ListItemHeader label="Label" endElement={editLink} />
      <ListItemHeader label="Label" endElement={infoButton} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ListItemHeader, with icon">
      <ListItemHeader label="Label" iconName="gallery" />
      <ListItemHeader label="Label" iconName="creditCard" endElement={editLink} />
      <ListItemHeader label="Label" iconName="psp" endElement={infoButton} />
      <ListItemHeader
        label="Label"
        iconName="psp"
        endElement={{ type: "badge", componentProps: { text: "Pagato", variant: "success" } }}
      />
    </DSComponentViewerBox>
  </>
);

/**
 * Variant and handler for a whole group, so that the samples in it differ only in label and icon.
 * The const assertion keeps the variant a literal type.
 */
const primary = { variant: "primary", onPress: onButtonPress } as const;
const danger = { variant: "danger", onPress: onButtonPress } as const;

/**
 * Each variant starts with an action that has no icon. The first label is long and appears twice,
 * so the layout of a long text can be compared with and without an icon.
 */
const renderListItemAction = () => (
  <>
    <DSComponentViewerBox name="ListItemAction · Primary variant">
      <ListItemAction {...primary} label="Link interno oppure link ad una pagina esterna" />
      <ListItemAction
        {...primary}
        label="Link interno oppure link ad una pagina esterna"
        icon="website"
      />
      <ListItemAction {...primary} label="Scarica l'app" icon="device" />
      <ListItemAction {...primary} label="Informativa sulla privacy" icon="security" />
      <ListItemAction {...primary} label="Richiedi assistenza" icon="chat" />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="ListItemAction · Danger variant">
      <ListItemAction {...danger} label="Danger action" />
      <ListItemAction {...danger} label="Elimina" icon="trashcan" />
      <ListItemAction {...danger} label="Esci da Zelvo" icon="logout" />
    </DSComponentViewerBox>
  </>
);

/**
 * Spread first in the samples, so props written after it can add to these or override them.
 * Samples that need another title or no handler write out their props instead.
 */
const transaction = { title: "Title", subtitle: "subtitle", onPress: onButtonPress };

/**
 * The status is the React key as well, so it may appear only once. The const assertion keeps each
 * status a literal for the badge text lookup. Most logos are given by name, while the pending one
 * is the first entry returned by getLogoForInstitution, which runs once when the module loads and
 * not on each render.
 */
const transactions = [
  { status: "failure", logo: "amex" },
  { status: "pending", logo: getLogoForInstitution("82003830161")[0] },
  { status: "cancelled", logo: "unionPay" },
  { status: "reversal", logo: "applePay" }
] as const;

/**
 * In these samples success and refunded come with an amount, while the other statuses get a badge
 * text derived from the same status, so the two can't disagree. The logo may be a name, a
 * looked-up image or an element such as Icon. The sample that is not clickable simply leaves out
 * onPress. The loading sample still passes a status and an amount along with isLoading.
 */
const renderListItemTransaction = () => (
  <>
    <SampleRows name="ListItemTransaction, loading variant">
      <ListItemTransaction
        {...transaction}
        isLoading
        transactionStatus="success"
        transactionAmount="€ 1.000,00"
      />
    </SampleRows>
    <SampleRows name="ListItemTransaction, various states">
      {transactions.map(({ status, logo }) => (
        <ListItemTransaction
          key={status}
          {...transaction}
          transactionStatus={status}
          badgeText={getBadgeTextByTransactionStatus(status)}
          paymentLogoIcon={logo}
        />
      ))}
    </SampleRows>
    <SampleRows name="ListItemTransaction, with amount">
      <ListItemTransaction
        {...transaction}
        transactionStatus="success"
        transactionAmount="€ 1.000,00"
      />
      <ListItemTransaction
        {...transaction}
        transactionStatus="success"
        transactionAmount="€ 1.000,00"
        paymentLogoIcon="mastercard"
      />
      <ListItemTransaction
        {...transaction}
        hasChevronRight
        transactionStatus="success"
        transactionAmount="€ 1.000,00"
      />
    </SampleRows>
    <SampleRows name="ListItemTransaction, refunded">
      <ListItemTransaction
        title="Refunded transaction"
        subtitle="This one has a custom icon and transaction amount with a green color"
        transactionStatus="refunded"
        transactionAmount="€ 100"
        paymentLogoIcon={<Icon name="refund" color="bluegrey" />}
        onPress={onButtonPress}
      />
    </SampleRows>
    <SampleRows name="ListItemTransaction, clickable and not clickable">
      <ListItemTransaction
        title="This one is not clickable"
        subtitle="subtitle"
        transactionStatus="failure"
        badgeText={getBadgeTextByTransactionStatus("failure")}
        paymentLogoIcon="postepay"
      />
      <ListItemTransaction
        title="This one is clickable but has a very long title"
        subtitle="very long subtitle, the kind of subtitle you'd never wish to see in the app, like a very long one"
        transactionStatus="success"
        transactionAmount="€ 1.000,00"
        paymentLogoIcon="postepay"
        onPress={onButtonPress}
      />
    </SampleRows>
    <SampleRows name="ListItemTransaction, custom icon">
      <ListItemTransaction
        title="Custom icon"
        subtitle="This one has a custom icon on the left"
        transactionStatus="success"
        transactionAmount=""
        paymentLogoIcon={<Icon name="notice" color="red" />}
        onPress={onButtonPress}
      />
    </SampleRows>
  </>
);

/**
 * The bank code appears twice, once as abi and once in the logo lookup, and both must be changed
 * together. NonEmptyString is imported as a type only, so the casts check nothing at run time and
 * the literals have to be non-empty by themselves.
 */
const renderSpecific = () => {
  // Taken once so that the start and end dates are the same instant. The discount thus has no
  // length, and its dates move on with each render.
  const now = new Date();
  return (
    <>
      <DSComponentViewerBox name="BankPreviewItem -- using PressableListItemBase">
        <BankPreviewItem
          bank={{ abi: "03069", logoUrl: bankLogoUrl("03069"), name: "Intesa Sanpaolo" }}
          onPress={onButtonPress}
        />
      </DSComponentViewerBox>
      <DSComponentViewerBox name="DodMerchantDiscountItem">
        <DodMerchantDiscountItem
          discount={{
            id: "28201" as NonEmptyString,
            name: "Small Rubber Chips" as NonEmptyString,
            discount: 25,
            startDate: now,
            endDate: now,
            isNew: false,
            productCategories: ["cultureAndEntertainment"]
          }}
        />
      </DSComponentViewerBox>
    </>
  );
};

/**
 * Sections made of several boxes set a space of 24 between them; the two with a single box,
 * ListItemInfoCopy and ListItemInfo, leave it out.
 */
export const DSListItems = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="ListItemNav" space={24}>
        {renderListItemNav()}
      </SampleSection>
      <SampleSection title="ListItemInfoCopy">{renderListItemInfoCopy()}</SampleSection>
      <SampleSection title="ListItemInfo">{renderListItemInfo()}</SampleSection>
      <SampleSection title="ListItemHeader" space={24}>
        {renderListItemHeader()}
      </SampleSection>
      <SampleSection title="ListItemAction" space={24}>
        {renderListItemAction()}
      </SampleSection>
      <SampleSection title="ListItemTransaction" space={24}>
        {renderListItemTransaction()}
      </SampleSection>
      <SampleSection title="Specific" space={24}>
        {renderSpecific()}
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
