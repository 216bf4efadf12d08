/** What comes to the phone from elsewhere, and what the app sends there. */
import { useState } from "react";
import { useSection } from "@/devtools/phone/useSection";
import { Choose, Group, type PanelProps, Press } from "./parts";

const examples = [
  "zelvoit://main/messages",
  "zelvoit://main/services",
  "zelvoit://main/profile",
  "zelvoit://main/wallet"
];

/** Sites that exist only here answer under this server's own address. */
const whereToLook = (url: string) => {
  const { hostname, pathname, search } = new URL(url);
  return hostname.endsWith(".example") ? `/sites/${hostname}${pathname}${search}` : url;
};

const OpenedLinks = ({ phone }: PanelProps) => {
  const opened = useSection(phone.openedLinks);
  return (
    opened.length > 0 && (
      <ul aria-label="Opened outside of the app">
        {opened.slice(-5).map((url, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same address may have been opened twice
          <li key={`${index} ${url}`}>
            {"Opened "}
            {/^https?:/i.test(url) ? (
              <a href={whereToLook(url)} target="_blank" rel="noreferrer">
                {url}
              </a>
            ) : (
              url
            )}
          </li>
        ))}
      </ul>
    )
  );
};

/** by their codes */
const banks: ReadonlyArray<readonly [string, string]> = [
  ["", "At all banks"],
  ["90001", "At a bank that takes part"],
  ["90002", "At a bank that doesn't yet"],
  ["90004", "At a bank that can't be reached"],
  ["90009", "At a bank that nobody knows"]
];

/** No screen of the app leads there yet. */
const OtherCircuits = ({ phone }: PanelProps) => {
  const [bank, setBank] = useState("");
  const [isTooEarly, setTooEarly] = useState(false);
  return (
    <>
      <Choose label="Where to search for cards" value={bank} options={banks} onChange={setBank} />
      <Press onPress={() => setTooEarly(!phone.searchOtherCircuits(bank || undefined))}>
        Search for cards of other circuits
      </Press>
      <output>{isTooEarly && "Nobody is logged in."}</output>
    </>
  );
};

export const Outside = ({ phone }: PanelProps) => {
  const isSecure = useSection(phone.isWindowSecure);
  const hasDesk = useSection(phone.isSupportDeskInstalled);
  return (
    <Group title="To and from the world" isFolded>
      <form
        onSubmit={event => {
          event.preventDefault();
          const url = new FormData(event.currentTarget).get("url");
          if (typeof url === "string" && url.trim()) {
            phone.followLink(url.trim());
          }
        }}
      >
        <input
          name="url"
          aria-label="Link"
          list="example-links"
          defaultValue={examples[0]}
          spellCheck={false}
        />
        <datalist id="example-links">
          {examples.map(example => (
            <option key={example} value={example} />
          ))}
        </datalist>
        <button type="submit">Open the link</button>
      </form>
      <output>{isSecure && "The screen can't be captured now."}</output>
      <Press isOn={hasDesk} onPress={() => phone.isSupportDeskInstalled.set(!hasDesk)}>
        The phone has a support desk
      </Press>
      <OtherCircuits phone={phone} />
      <OpenedLinks phone={phone} />
    </Group>
  );
};
