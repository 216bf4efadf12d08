/** Fetches certificates, one at a time: a newer request takes the place of the one under way. */
import { call, put, select } from "typed-redux-saga";
import { apiUrlPrefix, contentRepoUrl } from "@/app/config";
import { waitBackoffError } from "@/app/saga/backoff";
import { takeLatest } from "@/app/saga/watch";
import { getNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { BackendEuCovidCertClient, type GetCertificate } from "@/features/certificates/api/client";
import type { Certificate, HeaderInfo } from "@/features/certificates/api/records";
import {
  type EUCovidCertificate,
  type EUCovidCertificateHeaderData,
  type EUCovidCertificateResponse,
  euCovidCertificateGet
} from "@/features/certificates/store/euCovidCertActions";
import { profileSelector } from "@/features/profile/store/profile";
import { PreferredLanguageEnum } from "@/i18n/preferredLanguage";
import { askWithCurrentToken } from "@/session/saga/refreshApiCall";
import { meaningOf } from "@/session/saga/request";
import type { Session } from "@/session/session";

export const convertHeaderInfo = ({
  title,
  subtitle,
  logo_id
}: HeaderInfo): EUCovidCertificateHeaderData => ({
  title,
  subTitle: subtitle,
  logoUrl: `${contentRepoUrl}/logos/eucovidcert/${encodeURIComponent(logo_id)}.png`
});

const convertCertificate = (certificate: Certificate): EUCovidCertificate => {
  const { uvci: id, info: markdownInfo } = certificate;
  const headerData = convertHeaderInfo(certificate.header_info);
  switch (certificate.status) {
    case "valid": {
      const { qr_code, detail: markdownDetails } = certificate;
      const qrCode = { mimeType: qr_code.mime_type, content: qr_code.content };
      return { kind: "valid", id, qrCode, markdownInfo, markdownDetails, headerData };
    }
    case "revoked":
      return {
        kind: "revoked",
        id,
        revokedOn: certificate.revoked_on,
        markdownInfo,
        headerData
      };
    case "expired":
      return { kind: "expired", id, markdownInfo: certificate.info, headerData };
  }
};

export const convertSuccess = (
  certificate: Certificate,
  authCode: string
): EUCovidCertificateResponse => ({
  kind: "success",
  authCode,
  value: convertCertificate(certificate)
});

export function* handleGetEuCovidCertificate(
  session: Session,
  getCertificate: GetCertificate,
  { payload: authCode }: ReturnType<typeof euCovidCertificateGet.request>
) {
  const { success, failure } = euCovidCertificateGet;
  const profile = pot.toUndefined(yield* select(profileSelector));
  const accessData = {
    auth_code: authCode,
    preferred_languages: profile?.preferred_languages ?? [PreferredLanguageEnum.it_IT]
  };
  const failed = (reason: unknown) => failure({ ...getNetworkError(reason), authCode });
  try {
    // a renewal under way is waited for; a refused session isn't renewed for this: the unlock code, or the login,
    // would take the place of a certificate that is being shown
    const answer = yield* askWithCurrentToken(session, () => getCertificate({ accessData }));
    const outcome = meaningOf(answer, {
      answers: {
        200: certificate => success(convertSuccess(certificate, authCode)),
        400: () => success({ kind: "wrongFormat", authCode }),
        403: () => success({ kind: "notFound", authCode }),
        410: () => success({ kind: "notOperational", authCode }),
        504: () => success({ kind: "temporarilyNotAvailable", authCode })
      },
      failure: failed,
      reason: ({ status }) => `response status code ${status}`
    });
    yield* put(outcome);
  } catch (thrown) {
    yield* put(failed(thrown));
  }
}

export function* watchEUCovidCertificateSaga(session: Session) {
  const { getCertificate } = BackendEuCovidCertClient(apiUrlPrefix, session.token);
  yield* takeLatest(
    euCovidCertificateGet.request,
    function* (request: ReturnType<typeof euCovidCertificateGet.request>) {
      yield* waitBackoffError(euCovidCertificateGet.failure);
      yield* call(handleGetEuCovidCertificate, session, getCertificate, request);
    }
  );
}
