/** One claim of a document, as rows of a list. */
import * as E from "fp-ts/Either";
import { Fragment } from "react";
import { Image, StyleSheet } from "react-native";
import type { BadgeProps } from "@/design/Badge";
import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import {
  BoolClaim,
  ClaimValue,
  DateWithoutTimezoneClaim,
  type DrivingPrivilege,
  DrivingPrivilegesClaim,
  EvidenceClaim,
  getSafeText,
  ImageClaim,
  isExpirationDateClaim,
  type LabelledClaim,
  PdfClaim
} from "@/features/dorvan/api/claims";
import type { CredentialStatus } from "@/features/dorvan/api/credential";
import { textOfClaimValue, unrecognisedClaimText } from "@/features/dorvan/claimTexts";
import { formatDateAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { OrganizationItem } from "./OrganizationItem";

interface DorvanCredentialClaimProps {
  claim: LabelledClaim;
  /** says that there is something, and not what */
  hidden?: boolean;
  /** before the document is in the wallet: neither its status nor details */
  isPreview: boolean;
  /** the document's own */
  credentialStatus?: CredentialStatus;
}

export const DorvanCredentialClaim = ({
  claim,
  hidden = false,
  isPreview,
  credentialStatus
}: DorvanCredentialClaimProps) => {
  const { label } = claim;
  const decoded = ClaimValue.decode(claim.value);
  if (E.isLeft(decoded)) {
    return <UnknownClaimItem label={label} />;
  }
  const value = decoded.right;
  if (value === "") {
    return null;
  }
  if (hidden) {
    return <HiddenClaimItem label={label} />;
  }
  if (EvidenceClaim.is(value)) {
    return value[0] ? <EvidenceClaimItem name={value[0].record.source.organization_name} /> : null;
  }
  if (DrivingPrivilegesClaim.is(value)) {
    return value.map((privilege, index) => (
      // an issuer may list a category twice
      // biome-ignore lint/suspicious/noArrayIndexKey: categories never move
      <Fragment key={index}>
        {index > 0 && <Divider />}
        <DrivingPrivilegesClaimItem label={label} privilege={privilege} hasDetails={!isPreview} />
      </Fragment>
    ));
  }
  if (ImageClaim.is(value)) {
    return <ImageClaimItem label={label} uri={value} />;
  }
  if (PdfClaim.is(value)) {
    return <AttachmentsClaimItem name={label} />;
  }
  const text = String(textOfClaimValue(value));
  if (DateWithoutTimezoneClaim.is(value)) {
    const hasStatus = !isPreview && isExpirationDateClaim(claim);
    return (
      <DateClaimItem label={label} date={text} status={hasStatus ? credentialStatus : undefined} />
    );
  }
  if (BoolClaim.is(value)) {
    return <BoolClaimItem label={label} text={text} />;
  }
  return <PlainTextClaimItem label={label} text={text} />;
};

interface TextProps {
  label: string;
  text: string;
}

const PlainTextClaimItem = ({ label, text }: TextProps) => {
  const safeText = getSafeText(text);
  return (
    <ListItemInfo label={label} value={safeText} accessibilityLabel={`${label} ${safeText}`} />
  );
};

const UnknownClaimItem = ({ label }: Pick<TextProps, "label">) => (
  <PlainTextClaimItem label={label} text={unrecognisedClaimText()} />
);

const BoolClaimItem = ({ label, text }: TextProps) => (
  <ListItemInfo label={label} value={text} accessibilityLabel={`${label}: ${text}`} />
);

const HIDDEN = "******";

const HiddenClaimItem = ({ label }: { label: string }) => (
  <ListItemInfo
    label={label}
    value={HIDDEN}
    accessibilityLabel={`${label} ${I18n.t(
      "features.dorvan.presentation.credentialDetails.hiddenClaim"
    )}`}
  />
);

const badges = {
  valid: "success",
  expiring: "warning",
  expired: "error"
} as const satisfies Record<Exclude<CredentialStatus, "pending">, BadgeProps["variant"]>;

const DateClaimItem = ({
  label,
  date,
  status
}: {
  label: string;
  date: string;
  status?: CredentialStatus;
}) => (
  <ListItemInfo
    label={label}
    value={date}
    accessibilityLabel={`${label} ${date}`}
    endElement={
      status && status !== "pending"
        ? {
            type: "badge",
            componentProps: {
              text: I18n.t(`features.dorvan.presentation.credentialDetails.status.${status}`),
              variant: badges[status]
            }
          }
        : undefined
    }
  />
);

const EvidenceClaimItem = ({ name }: { name: string }) => (
  <OrganizationItem
    label={I18n.t("features.dorvan.verifiableCredentials.claims.issuedByNew")}
    name={name}
    part="issuer"
  />
);

const ImageClaimItem = ({ label, uri }: { label: string; uri: string }) => (
  <ListItemInfo
    label={label}
    value={
      <Image
        source={{ uri }}
        style={styles.image}
        resizeMode="contain"
        accessibilityIgnoresInvertColors
      />
    }
    accessibilityLabel={label}
  />
);

const AttachmentsClaimItem = ({ name }: { name: string }) => {
  const label = I18n.t("features.dorvan.verifiableCredentials.claims.attachments");
  return (
    <ListItemInfo
      label={label}
      value={name}
      accessibilityLabel={`${label}: ${name}`}
      endElement={{ type: "badge", componentProps: { text: "PDF", variant: "default" } }}
    />
  );
};

interface PrivilegeProps {
  label: string;
  privilege: DrivingPrivilege;
}

const DrivingPrivilegesClaimItem = ({
  label,
  privilege,
  hasDetails
}: PrivilegeProps & { hasDetails: boolean }) =>
  hasDetails ? (
    <DetailedPrivilege label={label} privilege={privilege} />
  ) : (
    <PlainTextClaimItem label={label} text={privilege.driving_privilege} />
  );

const DetailedPrivilege = ({ label, privilege }: PrivilegeProps) => {
  const { driving_privilege: category } = privilege;
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("features.dorvan.verifiableCredentials.claims.mdl.category", { category }),
    component: <PrivilegeDetails {...privilege} />
  });
  return (
    <>
      <ListItemInfo
        label={label}
        value={category}
        accessibilityLabel={`${label} ${category}`}
        endElement={{
          type: "buttonLink",
          componentProps: {
            label: I18n.t("global.buttons.show"),
            accessibilityLabel: `${I18n.t("global.buttons.show")} ${category}`,
            onPress: present
          }
        }}
      />
      {bottomSheet}
    </>
  );
};

const PrivilegeDetails = ({
  issue_date,
  expiry_date,
  restrictions_conditions
}: DrivingPrivilege) => (
  <>
    <PlainTextClaimItem
      label={I18n.t("features.dorvan.verifiableCredentials.claims.mdl.issuedDate")}
      text={formatDateAsShortFormat(issue_date)}
    />
    <Divider />
    <PlainTextClaimItem
      label={I18n.t("features.dorvan.verifiableCredentials.claims.mdl.expirationDate")}
      text={formatDateAsShortFormat(expiry_date)}
    />
    {restrictions_conditions && (
      <>
        <Divider />
        <PlainTextClaimItem
          label={I18n.t("features.dorvan.verifiableCredentials.claims.mdl.restrictionConditions")}
          text={restrictions_conditions}
        />
      </>
    )}
  </>
);

const styles = StyleSheet.create({ image: { width: 200, aspectRatio: 0.75 } });
