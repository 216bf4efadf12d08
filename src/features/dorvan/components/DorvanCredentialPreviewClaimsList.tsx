import { Fragment, memo } from "react";
import { Divider } from "@/design/Divider";
import { type LabelledClaim, parseClaims } from "@/features/dorvan/api/claims";
import { type StoredCredential, WellKnownClaim } from "@/features/dorvan/api/credential";
import { DorvanCredentialClaim } from "./DorvanCredentialClaim";
import { DorvanIssuanceMetadata } from "./DorvanIssuanceMetadata";

interface DorvanCredentialPreviewClaimsListProps {
  data: StoredCredential;
  /** also who issued it */
  releaserVisible?: boolean;
}

/** What a document says that isn't in the wallet yet. */
export const DorvanCredentialPreviewClaimsList = memo(
  ({ data, releaserVisible = true }: DorvanCredentialPreviewClaimsListProps) => {
    const claims = parseClaims(data.parsedCredential, {
      exclude: [WellKnownClaim.unique_id, WellKnownClaim.link_qr_code]
    });
    return (
      <>
        <PreviewedClaims claims={claims} />
        {releaserVisible && (
          <>
            <Divider />
            <DorvanIssuanceMetadata credential={data} isPreview />
          </>
        )}
      </>
    );
  }
);

export const PreviewedClaims = ({ claims }: { claims: ReadonlyArray<LabelledClaim> }) =>
  claims
    .filter(({ value }) => value !== "")
    .map((claim, index) => (
      <Fragment key={claim.id}>
        {index > 0 && <Divider />}
        <DorvanCredentialClaim claim={claim} isPreview />
      </Fragment>
    ));
