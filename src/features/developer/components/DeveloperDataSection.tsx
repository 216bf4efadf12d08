import * as O from "fp-ts/Option";
import { toThumbprint } from "@/core/signing/keyInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { notificationsInstallationSelector } from "@/features/notifications/store/installation";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { device } from "@/platform/device";
import { sessionTokenSelector, walletTokenSelector } from "@/session/store/authentication";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { lollipopPublicKeySelector } from "@/session/store/lollipop";
import { useZelvoSelector } from "@/ui/hooks/store";
import { SectionRows } from "./SectionRows";

const MASK = "•".repeat(16);

interface DataRowProps {
  label: string;
  value: string;
  /** neither drawn nor read out, only copied */
  isSecret?: boolean;
}

const DataRow = ({ label, value, isSecret = false }: DataRowProps) => (
  <ListItemInfoCopy
    label={label}
    value={isSecret ? MASK : value}
    accessibilityLabel={isSecret ? label : value}
    numberOfLines={5}
    onPress={() => clipboardSetStringWithFeedback(value)}
  />
);

/** What tells one phone and session from another. Releases leave out the rows that depend on `__DEV__`. */
export const DeveloperDataSection = () => {
  const isFastLogin = useZelvoSelector(isFastLoginEnabledSelector);
  const sessionToken = useZelvoSelector(sessionTokenSelector);
  const walletToken = useZelvoSelector(walletTokenSelector);
  const { id, token } = useZelvoSelector(notificationsInstallationSelector);
  const thumbprint = toThumbprint(O.toUndefined(useZelvoSelector(lollipopPublicKeySelector)));
  return (
    <SectionRows title="Data">
      {isFastLogin && <DataRow label="Fast Login" value="true" />}
      {__DEV__ && sessionToken && <DataRow isSecret label="Session token" value={sessionToken} />}
      {__DEV__ && walletToken && <DataRow isSecret label="Wallet token" value={walletToken} />}
      {__DEV__ && <DataRow label="Notification ID" value={id} />}
      {token && <DataRow label="Notification token" value={token} />}
      <DataRow label="Device unique ID" value={device.id} />
      {thumbprint && <DataRow label="Thumbprint" value={thumbprint} />}
    </SectionRows>
  );
};
