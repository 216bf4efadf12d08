/** What Maria Rossi does with a new phone. */

const CODE = "890123";
const HEALTH_CARD = /^Tessera Sanitaria/;

/** Goes through a browser's pages by the links that hold these words, to the one that leads back. */
const followPages = async (address, words) => {
  const wanted = new RegExp(`<a [^>]*href="([^"]*)"[^>]*>(?:(?!</a>)[^])*${words}`);
  let url = address;
  while (/^https?:/.test(url)) {
    const response = await fetch(url, { redirect: "manual" });
    const page = await response.text();
    const link = response.headers.get("location") ?? page.match(wanted)?.[1];
    if (!link) {
      throw new Error(`No link says "${words}" at ${url}:\n\n${page}`);
    }
    url = new URL(link.replaceAll("&amp;", "&"), url).href;
  }
  return url;
};

const habitsWith = phone => {
  const { sees, misses, press, rest } = phone;
  const enterCode = async () => {
    for (const digit of CODE) {
      await press(digit);
    }
  };
  return {
    ...phone,
    enterCode,
    authorize: async () => {
      await sees("Autorizza l'operazione");
      await enterCode();
    },
    unlock: async () => {
      await sees(/codice di sblocco\?/);
      await enterCode();
      await sees("Ricevuti");
    },
    /** from the screen that shows this */
    goBackFrom: async name => {
      await sees(name);
      await rest();
      await press("Indietro");
      await misses(name);
    },
    goOnInBrowser: async (words, follow = phone.followLink) =>
      follow(await followPages(await phone.openedPage(), words))
  };
};

const steps = {
  "logs in by SPID": async ({
    os,
    start,
    end,
    resizeDisplay,
    hears,
    press,
    goOnInBrowser,
    sees
  }) => {
    start();
    // it says which ways of logging in are open
    await hears("/content/status/backend.json");
    await sees("Entra con SPID");
    resizeDisplay();
    await press("Entra con SPID");
    await press(/^Entra con SPID o CIE/);
    await press("SpidItalia");
    if (os === "android") {
      // the page outlasts the app, which the system has ended meanwhile
      await goOnInBrowser("Maria Rossi", link => {
        end();
        start(link);
      });
    } else {
      await goOnInBrowser("Maria Rossi");
    }
    await sees("Condividi");
  },
  "goes through the first run": async ({ press, sees, isReadFrom, enterCode }) => {
    await press("Non ora");
    await press("Conferma");
    await isReadFrom("Crea un codice di sblocco");
    await enterCode();
    await isReadFrom("Conferma il codice di sblocco");
    await enterCode();
    await isReadFrom("Attiva il riconoscimento biometrico");
    await press("Non ora");
    await sees("Consigli di sicurezza");
    await press("Chiudi");
    await sees("Non perderti i messaggi importanti!");
    await press("Non ora");
    await sees("Ricevuti");
  },
  "unlocks the app after an absence": async ({ leave, unlock }) => {
    leave();
    await unlock();
  },
  "unlocks it after a restart": async ({ end, start, unlock }) => {
    end();
    start();
    await unlock();
  },
  "unlocks it after a change of the display's size": async ({ resizeDisplay, unlock }) => {
    resizeDisplay();
    await unlock();
  },
  "reads a message": async ({ press, seesPage, goBackFrom }) => {
    await press(/TARI: avviso/);
    await seesPage("Gentile contribuente", "@font-face");
    await goBackFrom("Paga");
  },
  "proves her identity to the wallet": async ({ press, sees, seesPage, ...others }) => {
    await press("Portafoglio");
    await press("Inizia");
    await sees("Cosa ti serve per iniziare");
    await press("Continua");
    await seesPage();
    await press("Continua");
    await press(/^SPID/);
    await press("SpidItalia");
    await others.goOnInBrowser("Maria Rossi");
    await sees("Identità verificata");
    await press("Continua");
    await others.authorize();
  },
  "gets a document and looks at it": async ({ press, sees, authorize, goBackFrom }) => {
    await press("Aggiungi primo documento");
    await press(HEALTH_CARD);
    await press("Continua");
    await press("Aggiungi al Portafoglio");
    await authorize();
    // the preview, which also names it, is gone once the wallet shows the card
    await sees("Versione digitale");
    await press(HEALTH_CARD);
    await goBackFrom("Mostra certificato di autenticità");
  },
  "looks at a service": async ({ press, goBackFrom }) => {
    await press("Servizi");
    await press("Istituto Nazionale della Previdenza");
    await press("Estratto conto contributivo");
    await goBackFrom("Questo servizio può");
    await goBackFrom(/^\d+ serviz/);
  },
  "looks at the settings": async ({ os, press, misses, isReadFrom, escapeFrom, goBackFrom }) => {
    await press("Impostazioni");
    await press("Tutte le impostazioni");
    await isReadFrom("Impostazioni");
    await press("Sicurezza");
    await isReadFrom("Sicurezza");
    await goBackFrom("Riconoscimento biometrico");
    await isReadFrom("Impostazioni");
    if (os === "ios") {
      await escapeFrom(/^Versione /);
      await misses(/^Versione /);
    } else {
      await goBackFrom(/^Versione /);
    }
  },
  "pays a notice": async ({ press, sees, isReadFrom, misses, rest, goOnInBrowser }) => {
    await press("Messaggi");
    await press(/TARI: avviso/);
    await press("Paga");
    await press("Vai al pagamento");
    await isReadFrom("Seleziona un metodo");
    await press(/^VISA/i);
    await press("Continua");
    await isReadFrom("Scegli chi gestirà il pagamento");
    await press("Continua");
    await isReadFrom("Paga con");
    await press("Indietro");
    await isReadFrom("Scegli chi gestirà il pagamento");
    await press("Continua");
    await sees("Totale da pagare");
    await rest();
    await press(/^Paga .*€$/);
    await goOnInBrowser("Paga");
    await isReadFrom(/^Hai pagato/);
    await press("Ok, chiudi");
    await misses(/^Hai pagato/);
    await sees("Pagato");
  }
};

/** Tells each step that has succeeded; the error of another names it. */
export const walk = async (phone, tell) => {
  const habits = habitsWith(phone);
  for (const [name, act] of Object.entries(steps)) {
    try {
      await act(habits);
    } catch (error) {
      throw new Error(`Maria Rossi ${name}: ${error.message}`);
    }
    tell(name);
  }
};
