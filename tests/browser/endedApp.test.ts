/**
 * The system ends an app in the background whenever it likes. Wherever that meets the citizen, the way can be gone to
 * its end, and what it is for is done once.
 */
import { mariaRossi } from "@/../backends/data/citizens";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { PATIENCE_MS } from "../patience";
import { type OpenPhone, openPhone } from "./phone";

// the first steps are gone again and again
jest.setTimeout(10 * PATIENCE_MS);

let phone: OpenPhone;
afterEach(() => phone.close());

type Step = () => Promise<unknown>;
const go = async (steps: ReadonlyArray<Step>) => {
  for (const step of steps) {
    await step();
  }
};

/** The screens below stay in the page. */
const goOn = () =>
  phone.page
    .getByRole("button", { name: I18n.t("global.buttons.continue") })
    .last()
    .click();
const licence = I18n.t("features.dorvan.credentialName.mdl");
const choose = async (name: string | RegExp) => (await phone.finds("radio", name)).click();
const turnOn = async (name: RegExp) => (await phone.finds("switch", name)).click();
const tick = async (name: RegExp) => (await phone.finds("checkbox", name)).check();
const openTab = (name: "wallet" | "payments") =>
  phone.page.getByRole("tab", { name: I18n.t(`global.navigator.${name}`) }).click();
const authorise = async (what: string = I18n.t("identification.titleValidation")) => {
  await phone.heading(what);
  await phone.enterCode();
};
/** what the browser shows */
const onPage = (text: string | RegExp) =>
  phone.page.frameLocator("iframe").last().getByText(text).first();

interface Way {
  /** The app ends after each of them, and the citizen begins anew. */
  readonly steps: ReadonlyArray<Step>;
  readonly end: Step;
  /** once, and an app that has started again still knows */
  readonly isDone: Step;
}

const payment: Way = {
  steps: [
    async () => {
      await phone.tap(/TARI: avviso/);
      await phone.tap("Paga");
    },
    () => phone.tap("Vai al pagamento"),
    async () => {
      await choose(/Visa/);
      await goOn();
      await phone.heading("Scegli chi gestirà il pagamento");
    },
    async () => {
      await goOn();
      await phone.finds("button", /^Paga .*€/);
    }
  ],
  end: async () => {
    await phone.tap(/^Paga .*€/);
    await onPage(/^Paga .*€/).click();
    await phone.sees(/^Hai pagato/);
  },
  isDone: async () => expect(phone.backend.control.requests("*/auth-requests")).toHaveLength(1)
};

const formerPayment: Way = {
  steps: [
    async () => {
      await phone.tap(/TARI: avviso/);
      await phone.tap("Paga");
    },
    async () => {
      await phone.tap(I18n.t("wallet.continue"));
      await phone.heading(I18n.t("wallet.ConfirmPayment.header"));
    },
    async () => {
      await phone.tap(/^Paga €/);
      await onPage(/^Paga .*€/).waitFor();
    }
  ],
  end: async () => {
    await onPage(/^Paga .*€/).click();
    await phone.heading(/^Hai pagato/);
  },
  isDone: async () => expect(phone.backend.paymentManager.state.paid).toHaveLength(1)
};

const method: Way = {
  steps: [
    async () => {
      await openTab("payments");
      await phone.tap(I18n.t("features.payments.methods.button"));
    },
    async () => {
      await phone.tap("PayPal");
      await onPage("Collega il metodo a Zelvo").waitFor();
    }
  ],
  end: async () => {
    await onPage(/^Aggiungi$/).click();
    await phone.heading(I18n.t("wallet.onboarding.outcome.SUCCESS.title"));
  },
  // beside the one that she had
  isDone: async () => expect(phone.backend.payments.state.methods.get(mariaRossi)).toHaveLength(2)
};

const identity: Way = {
  steps: [
    async () => {
      await openTab("wallet");
      await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
      await phone.heading(I18n.t("features.dorvan.discovery.title"));
      await goOn();
      await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
    },
    async () => {
      await goOn();
      await phone.tap("SPID");
      await phone.tap("Poste ID");
      await onPage("Maria Rossi").waitFor();
    },
    async () => {
      await onPage("Maria Rossi").click();
      await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
    }
  ],
  end: async () => {
    await goOn();
    await authorise();
    await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));
  },
  isDone: async () => {
    await openTab("wallet");
    await phone.finds("button", I18n.t("features.wallet.home.cta"));
  }
};

const document: Way = {
  steps: [
    async () => {
      await openTab("wallet");
      await phone.tap(I18n.t("features.wallet.home.cta"));
      await phone.tap(licence);
      await phone.heading(/dati necessari/);
    },
    async () => {
      await goOn();
      await phone.heading(/ecco l'anteprima/);
    }
  ],
  end: async () => {
    await phone.tap(I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"));
    await authorise();
    await phone.sees(I18n.t("features.dorvan.issuance.credentialResult.toast"));
  },
  isDone: async () => {
    await openTab("wallet");
    await phone.finds("button", licence);
    expect(await phone.page.getByRole("button", { name: licence }).count()).toBe(1);
  }
};

const signature: Way = {
  steps: [
    async () => {
      await phone.tap(/orto 27/);
      await phone.tap("Leggi e firma");
      await phone.sees("Documento 1 di 3");
    },
    async () => {
      for (const number of [1, 2, 3]) {
        await phone.sees(`Documento ${number} di 3`);
        await phone.tap("Continua");
        await phone.tap("Vai alla firma");
        await phone.heading(/^Firma (qui|l’intero documento)$/);
        if (number === 1) {
          await tick(/articolo 7/);
        }
        await phone.tap(number === 1 ? "Continua" : /^Firma$/);
      }
      await phone.tap("Ok");
    }
  ],
  end: async () => {
    for (const clause of [/Dichiaro/, /Approvo/, /Chiedo/]) {
      await tick(clause);
    }
    await phone.tap("Continua");
    await authorise("Firma i documenti");
    await phone.heading("Fatto!");
  },
  isDone: async () => expect(phone.backend.kesto.state.signatures).toHaveLength(1)
};

const initiative: Way = {
  steps: [
    async () => {
      const service = "zelvoit://services/service-detail?serviceId=iniziative-valsole";
      await phone.gesture("followLink", service);
      await phone.tap("Chiedi il Bonus Famiglia");
      await phone.page.getByTestId("ScrollDownButton").filter({ visible: true }).click();
    },
    async () => {
      await goOn();
      await phone.sees("Minore o uguale a 25.000,00 €");
      await goOn();
      await turnOn(/un figlio/);
      await turnOn(/altri rimborsi/);
    },
    async () => {
      for (const answer of ["Tre persone", "Studio", "Sport"]) {
        await goOn();
        await choose(answer);
      }
    }
  ],
  end: async () => {
    await goOn();
    await phone.sees("La tua richiesta è stata inviata!");
  },
  isDone: async () => expect(phone.backend.varek.joining.state.applications.size).toBe(1)
};

it("the login waits at its provider, whose page is still there", async () => {
  phone = await openPhone();
  await phone.tap("Entra con SPID");
  await phone.gesture("restartApp");
  await phone.tap("Entra con SPID");
  await phone.tap(/accesso rapido/);
  await phone.tap("Poste ID");
  await onPage("Maria Rossi").waitFor();
  await phone.gesture("restartApp");
  await phone.finds("button", "Entra con SPID");
  await phone.gesture("showLeftPage");
  await onPage("Maria Rossi").click();
  await phone.heading("I tuoi dati su Zelvo");
});

it("the first run goes on where it was", async () => {
  phone = await openPhone();
  await phone.logIn("Luca Bianchi");
  const luca = phone.backend.state.citizens.get("BNCLCU98M14F205E")!;
  const acceptTerms = () => phone.tap("Accetta e continua");
  // the terms are asked for again until the e-mail address has made a profile
  const steps: ReadonlyArray<readonly [screen: string, act: Step, comeBack: Step]> = [
    ["Condividi", () => phone.tap("Condividi"), acceptTerms],
    [
      "Crea un codice di sblocco",
      () => go([() => phone.chooseCode(), () => phone.tap("Non ora")]),
      acceptTerms
    ],
    [
      "Qual è la tua email?",
      async () => {
        await phone.type("Indirizzo email personale", "luca@casa.example");
        await phone.tap(/^Continua$/);
      },
      () => go([() => phone.unlock("Luca"), acceptTerms])
    ],
    [
      "Ti abbiamo inviato un’email",
      async () => {
        luca.readsUntilEmailValidated = 1;
        await phone.heading("Email confermata!");
        await phone.tap(/^Continua$/);
      },
      () => go([() => phone.unlock("Luca"), () => phone.tap("Sì, conferma")])
    ],
    ["Personalizza le notifiche push", () => phone.tap(/^Continua$/), () => phone.unlock("Luca")],
    [
      "Chi può scriverti?",
      async () => {
        await phone.tap("Usa configurazione rapida");
        await phone.tap("Conferma");
        await phone.tap("Chiudi");
      },
      () => phone.unlock("Luca")
    ]
  ];
  await acceptTerms();
  for (const [screen, act, comeBack] of steps) {
    await phone.sees(screen);
    await phone.gesture("restartApp");
    await comeBack();
    await phone.sees(screen);
    await act();
  }
  await phone.closeAdvice();
  await phone.finds("tab", "Messaggi");
});

const startAgain = async () => {
  await phone.gesture("restartApp");
  await phone.settled();
};
const openSignedIn = async () => {
  phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  phone.backend.payments.state.methods.get(mariaRossi)?.splice(1);
  await phone.settled();
};

it.each<readonly [string, ReadonlyArray<Way>]>([
  ["a payment", [payment]],
  ["a payment through the former system", [formerPayment]],
  ["a new method", [method]],
  ["a document, and the identity before it", [identity, document]],
  ["a signature", [signature]],
  ["a request for an initiative", [initiative]]
])("%s comes to its end, once", async (_, ways) => {
  await openSignedIn();
  if (ways.includes(formerPayment)) {
    phone.backend.control.changeContent({ hasSettings: false });
    await startAgain();
  }
  for (const { steps, end, isDone } of ways) {
    for (const count of steps.keys()) {
      await go(steps.slice(0, count + 1));
      await startAgain();
    }
    await go([...steps, end]);
    await startAgain();
    await isDone();
  }
});

it.each<readonly [string, ReadonlyArray<Step>, answer: RegExp, told: Step]>([
  [
    "bank",
    [...payment.steps, () => phone.tap(/^Paga .*€/)],
    /^Paga .*€/,
    () => phone.sees(/^Hai pagato/)
  ],
  [
    "method's provider",
    method.steps,
    /^Aggiungi$/,
    () => phone.heading(I18n.t("wallet.onboarding.outcome.SUCCESS.title"))
  ],
  [
    "identity provider",
    identity.steps.slice(0, 2),
    /Maria Rossi/,
    async () => {
      await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
      await identity.end();
    }
  ]
])(
  "who answers their %s after the app has ended finds the way on",
  async (_, steps, answer, told) => {
    await openSignedIn();
    await go(steps);
    await onPage(answer).waitFor();
    await phone.gesture("closeApp");
    await onPage(answer).click();
    await phone.unlock();
    await told();
  }
);

it("an identity that arrives late covers what was begun meanwhile, and no more", async () => {
  await openSignedIn();
  await go(identity.steps.slice(0, 2));
  await startAgain();
  await phone.tap("Inquadra");
  await phone.tap("Digita");
  await phone.tap("Paga un avviso Tallix");
  await phone.type("Codice avviso", "303000000000000131");
  await phone.gesture("showLeftPage");
  await onPage("Maria Rossi").click();
  await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  await phone.tap(I18n.t("features.dorvan.issuance.eidPreview.actions.secondary"));
  await phone.tap(I18n.t("features.dorvan.generic.alert.confirm"));
  await phone.tap("Continua");
  await phone.finds("textbox", "Codice fiscale Ente Creditore");
});
