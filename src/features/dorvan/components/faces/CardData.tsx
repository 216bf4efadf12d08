/** Where the data of a document stand on its faces. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { DrivingPrivilegesClaim, parseClaims, StringClaim } from "@/features/dorvan/api/claims";
import {
  CredentialType,
  type ParsedCredential,
  type StoredCredential,
  WellKnownClaim
} from "@/features/dorvan/api/credential";
import { QrCodeImage } from "@/features/dorvan/components/QrCodeImage";
import { localeDateFormat } from "@/i18n/locale";
import { CardClaim, CardClaimContainer, CardClaimRenderer, ClaimLabel } from "./CardClaim";

export type CardSide = "front" | "back";

interface DataProps {
  claims: ParsedCredential;
}

const SHORT_YEAR = "%d/%m/%y";

const MdlFrontData = ({ claims }: DataProps) => {
  const row = (index: number) => `${11.6 + 6.9 * index}%` as const;
  return (
    <>
      <CardClaim
        claim={claims.portrait}
        position={{ left: "4%", top: "30%" }}
        dimensions={{ width: "22.5%", aspectRatio: 77 / 93 }}
      />
      <CardClaim claim={claims.family_name} position={{ left: "34%", right: "3%", top: row(0) }} />
      <CardClaim claim={claims.given_name} position={{ left: "34%", right: "3%", top: row(1) }} />
      <CardClaim
        claim={claims.birth_date}
        position={{ left: "34%", right: "49.5%", top: row(2) }}
        dateFormat={SHORT_YEAR}
      />
      <CardClaim
        claim={claims.place_of_birth}
        position={{ left: "51%", right: "3%", top: row(2) }}
      />
      <CardClaim
        claim={claims.issue_date}
        position={{ left: "34%", right: "45.5%", top: row(3) }}
        fontWeight="Bold"
      />
      <CardClaim
        claim={claims.issuing_authority}
        position={{ left: "57.5%", right: "3%", top: row(3) }}
      />
      <CardClaim
        claim={claims.expiry_date}
        position={{ left: "34%", right: "3%", top: row(4) }}
        fontWeight="Bold"
      />
      <CardClaim
        claim={claims.document_number}
        position={{ left: "34%", right: "3%", top: row(5) }}
      />
      <CardClaim
        claim={claims.driving_privileges_details}
        position={{ left: "8%", right: "3%", bottom: "17.9%" }}
      />
    </>
  );
};

/** Each has a row of its own on the back of the licence. */
export const licenceCategories: ReadonlyArray<string> =
  "AM A1 A2 A B1 B C1 C D1 D BE C1E CE D1E DE".split(" ");

const rowOfCategory = (category: string) => {
  const index = licenceCategories.indexOf(category);
  return `${index < 0 ? 0 : 6.8 + 4.7 * index}%` as const;
};

const MdlBackData = ({ claims }: DataProps) => (
  <>
    <CardClaimRenderer
      claim={claims.driving_privileges_details}
      is={DrivingPrivilegesClaim.is}
      component={privileges =>
        privileges.map(
          ({ driving_privilege, issue_date, expiry_date, restrictions_conditions }) => {
            const top = rowOfCategory(driving_privilege);
            return [
              <CardClaimContainer
                key={`${driving_privilege} from`}
                position={{ left: "41.5%", right: "45%", top }}
              >
                <ClaimLabel fontSize={9}>{localeDateFormat(issue_date, SHORT_YEAR)}</ClaimLabel>
              </CardClaimContainer>,
              <CardClaimContainer
                key={`${driving_privilege} to`}
                position={{ left: "55%", right: "31.5%", top }}
              >
                <ClaimLabel fontSize={9}>{localeDateFormat(expiry_date, SHORT_YEAR)}</ClaimLabel>
              </CardClaimContainer>,
              restrictions_conditions ? (
                <CardClaimContainer
                  key={`${driving_privilege} but`}
                  position={{ left: "68.5%", right: "3%", top }}
                >
                  <ClaimLabel fontSize={9}>{restrictions_conditions}</ClaimLabel>
                </CardClaimContainer>
              ) : null
            ];
          }
        )
      }
    />
    <CardClaim
      claim={claims.restrictions_conditions}
      position={{ left: "8%", right: "3%", bottom: "6.5%" }}
      fontSize={9}
    />
  </>
);

const DcFrontData = ({ claims }: DataProps) => {
  const row = (index: number) =>
    ({ left: "29%", right: "3.5%", top: `${44.5 + 11.4 * index}%` }) as const;
  return (
    <>
      <CardClaim
        claim={claims.portrait}
        position={{ left: "2.55%", bottom: "1%" }}
        dimensions={{ width: "24.7%", aspectRatio: 73 / 106 }}
      />
      <CardClaim claim={claims.given_name} position={row(0)} textAlign="right" />
      <CardClaim claim={claims.family_name} position={row(1)} textAlign="right" />
      <CardClaim claim={claims.birth_date} position={row(2)} textAlign="right" />
      <CardClaim claim={claims.document_number} position={row(3)} textAlign="right" />
      <CardClaim claim={claims.expiry_date} position={row(4)} textAlign="right" />
    </>
  );
};

const DcBackData = ({ claims }: DataProps) => (
  <CardClaimRenderer
    claim={claims[WellKnownClaim.link_qr_code]}
    is={StringClaim.is}
    component={link => (
      <CardClaimContainer position={{ right: "6%", top: "10%" }}>
        <QrCodeImage
          value={link}
          size="28.5%"
          accessibilityLabel={
            parseClaims(claims).find(({ id }) => id === WellKnownClaim.link_qr_code)?.label
          }
        />
      </CardClaimContainer>
    )}
  />
);

const data: Readonly<Record<string, Readonly<Record<CardSide, (props: DataProps) => ReactNode>>>> =
  {
    [CredentialType.DRIVING_LICENSE]: { front: MdlFrontData, back: MdlBackData },
    [CredentialType.EUROPEAN_DISABILITY_CARD]: { front: DcFrontData, back: DcBackData }
  };

interface CardDataProps {
  credential: StoredCredential;
  side: CardSide;
}

export const CardData = ({
  credential: { credentialType, parsedCredential },
  side
}: CardDataProps) => {
  const Data = data[credentialType]?.[side];
  return (
    Data && (
      <View style={StyleSheet.absoluteFill}>
        <Data claims={parsedCredential} />
      </View>
    )
  );
};
