/** The outside support desk over the app: a new request, and those that were sent before, with their answers. */
import { type ReactNode, useEffect, useState } from "react";
import { useSection } from "@/devtools/phone/useSection";
import {
  addToTicket,
  type DeskAccount,
  type DeskScreen,
  deskDrafts,
  deskScreen,
  leaveDeskScreen,
  loadDeskAccount,
  sendTicket,
  supportDesk,
  type Ticket,
  writeDraft
} from "@/platform/supportDesk";
import { SystemWindow } from "./Browser";
import { useSystem } from "./useSystem";

interface WriteProps {
  label: string;
  /** where the text is kept until it's sent */
  place: string;
  onSend: () => Promise<void>;
}

const Write = ({ label, place, onSend }: WriteProps) => {
  const { texts } = useSystem();
  const text = useSection(deskDrafts)[place]?.text ?? "";
  const [state, setState] = useState<"ready" | "sending" | "failed">("ready");
  return (
    <form
      onSubmit={event => {
        event.preventDefault();
        setState("sending");
        onSend().then(
          () => setState("ready"),
          () => setState("failed")
        );
      }}
    >
      <textarea
        aria-label={label}
        placeholder={label}
        value={text}
        readOnly={state === "sending"}
        onChange={({ target }) => writeDraft(place, target.value)}
      />
      {state === "failed" && <p role="alert">{texts.notSent}</p>}
      <button type="submit" disabled={state === "sending" || text.trim() === ""}>
        {texts.send}
      </button>
    </form>
  );
};

const useDates = () => {
  const { language } = useSystem();
  const dates = new Intl.DateTimeFormat(language, { dateStyle: "medium", timeStyle: "short" });
  return (time: number) => dates.format(time);
};

const Conversation = ({ ticket }: { ticket: Ticket }) => {
  const { texts } = useSystem();
  const dateOf = useDates();
  return (
    <ol>
      {ticket.comments.map(({ from, text, time }) => (
        <li key={`${from} ${time}`} className={from}>
          <small>
            {from === "desk" ? texts.supportDesk : texts.you} · {dateOf(time)}
          </small>
          {text}
        </li>
      ))}
    </ol>
  );
};

const Tickets = ({ tickets }: Pick<DeskAccount, "tickets">) => {
  const { texts } = useSystem();
  const dateOf = useDates();
  return tickets.length === 0 ? (
    <p>{texts.noRequests}</p>
  ) : (
    <ul>
      {tickets.map(({ id, comments }) => (
        <li key={id}>
          <button
            type="button"
            onClick={() =>
              deskScreen.update(screen =>
                screen?.kind === "tickets" ? { ...screen, ticket: id } : screen
              )
            }
          >
            <b>{comments[0]?.text}</b>
            <small>
              {comments.at(-1)?.from === "desk" ? texts.answered : texts.sent} ·{" "}
              {dateOf(comments.at(-1)?.time ?? 0)}
            </small>
          </button>
        </li>
      ))}
    </ul>
  );
};

const Desk = ({ screen }: { screen: DeskScreen }) => {
  const { texts } = useSystem();
  const [account, setAccount] = useState<DeskAccount | "loading" | "failed">("loading");
  const load = () => {
    setAccount("loading");
    loadDeskAccount().then(setAccount, () => setAccount("failed"));
  };
  useEffect(load, []);

  const windowOf = (title: string, content: ReactNode) => (
    <SystemWindow
      // each is a page of its own, from whose start readers go on
      key={title}
      title={title}
      label={texts.supportDesk}
      isLoading={account === "loading"}
      onClose={supportDesk.dismiss}
    >
      <div className="system-desk">{content}</div>
    </SystemWindow>
  );

  const title = screen.kind === "newTicket" ? texts.newRequest : texts.requests;
  if (account === "loading") {
    return windowOf(title, null);
  }
  if (account === "failed") {
    return windowOf(
      title,
      <>
        <p role="alert">{texts.deskUnreachable}</p>
        <button type="button" onClick={load}>
          {texts.retry}
        </button>
      </>
    );
  }
  if (screen.kind === "newTicket") {
    return windowOf(
      title,
      <Write
        label={texts.writeRequest}
        place={account.user}
        onSend={() => sendTicket(account.user, screen).then(setAccount)}
      />
    );
  }
  const ticket = account.tickets.find(({ id }) => id === screen.ticket);
  return ticket
    ? windowOf(
        texts.request,
        <>
          <button type="button" className="plain" onClick={leaveDeskScreen}>
            ‹ {texts.requests}
          </button>
          <Conversation ticket={ticket} />
          <Write
            key={ticket.id}
            label={texts.addToRequest}
            place={ticket.id}
            onSend={() => addToTicket(ticket.id).then(setAccount)}
          />
        </>
      )
    : windowOf(title, <Tickets tickets={account.tickets} />);
};

export const SupportDesk = () => {
  const screen = useSection(deskScreen);
  return screen && <Desk screen={screen} />;
};
