/*
 * Provides the German wording for getting help, in the order a user meets it: the help centre,
 * consent to share data, then the choice of a topic. Separate texts cover the case with no open
 * requests and the one where support cannot currently answer. The consent part is the largest,
 * pairing the name of many data items with a short explanation of what is included or why it is
 * needed. It serves two purposes, sending a new request and loading existing ones, which is why it
 * has two titles and two body texts. Types come from the Italian catalogue, as in the other
 * groups.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { support as italian } from "@/i18n/texts/it/support";

/**
 * In askPermissions, header and body belong to a new request, listTitle and listBody to viewing
 * open ones, while listHeader introduces the data items. Most explanations use the item's key plus
 * Value, but device performance has one text per platform, and only the iOS one takes a
 * placeholder: with storage set to 20 GB it reads "Stand von Speicher (20 GB) und Akku". The
 * emailAddress key is a label for the user's own address, whereas the placeholder of that name in
 * the toast is the address to write to. The help centre subtitle quotes "Offene Anfragen", so it
 * must change together with cta.seeReports.
 */
export const support: PartlyTranslated<typeof italian> = {
  support: {
    ticketList: {
      noTicket: {
        title: "Du hast keine offenen Anfragen",
        body: "Wenn du Hilfe brauchst, stell eine neue Anfrage."
      }
    },
    helpCenter: {
      header: "Support",
      cta: {
        contactSupport: "Anfrage stellen",
        seeReports: "Offene Anfragen"
      },
      supportComponent: {
        title: "Brauchst du Hilfe?",
        subtitle:
          "Wirf einen Blick in die FAQ. Findest du dort keine Antwort, stell eine Anfrage. Hast du schon eine gestellt und möchtest ihren Stand sehen oder etwas ergänzen, wähle „Offene Anfragen“.",
        subtitleWithoutDesk:
          "Wirf einen Blick in die FAQ. Findest du dort keine Antwort, stell eine Anfrage.",
        adviceMessage:
          "Geht es um den Inhalt einer Nachricht oder um den Dienst einer Körperschaft? Dann wende dich direkt an sie: Die Kontaktdaten stehen in der Nachricht oder auf der Seite des Dienstes."
      }
    },
    panicMode: {
      title: "Leider können wir dir gerade nicht helfen",
      body: "Wir wissen, dass es ein Problem gibt, und arbeiten an der Lösung. Wenn es weiter besteht oder du bei etwas anderem Hilfe brauchst, schreib uns später noch einmal."
    },
    askPermissions: {
      nameSurname: "Vor- und Nachname",
      fiscalCode: "Steuernummer",
      emailAddress: "E-Mail-Adresse",
      deviceAndOS: "Gerät und Betriebssystem",
      ipAddress: "IP-Adresse",
      ipAddressValue: "Samt dem daraus abgeleiteten Standort",
      appVersionsHistory: "Bisherige Versionen der App",
      appVersionsHistoryValue: "Um zu verstehen, ob das Problem am letzten Update liegt",
      identityProvider: "Identitätsanbieter",
      navigationData: "Nutzungsdaten der App Zelvo",
      navigationDataValue:
        "Zum Beispiel der letzte Bildschirm oder die letzte Nachricht, die du in Zelvo geöffnet hast",
      devicePerformance: "Leistung des Geräts",
      devicePerformanceDataAndroid: "Stand von Speicher und Akku",
      devicePerformanceDataiOS: "Stand von Speicher ({{storage}}) und Akku",
      stock: "Daten der Zahlungsmitteilung",
      stockValue: "Samt dem Fehler, der dir gerade angezeigt wurde",
      card: "Daten der Zahlungsmethode",
      cardValue: "Nummer (verschlüsselt), Ablaufdatum, Kartennetz",
      kesto: "Kennung der Unterschriftsanfrage",
      kestoValue: "Um die laufende Anfrage zu prüfen",
      prominentDisclosure: "Zugriff auf die Galerie des Geräts",
      prominentDisclosureData: "Um Fotos und Screenshots hochzuladen",
      header: "Anfrage stellen",
      listTitle: "Offene Anfragen",
      title: "Bist du damit einverstanden?",
      listBody: "Um deine offenen Anfragen zu laden, brauchen wir Zugriff auf einige deiner Daten.",
      privacyLink: "Datenschutzerklärung lesen",
      body: "Um deine Anfrage zu beantworten, brauchen wir Zugriff auf einige deiner Daten. Wenn du ablehnst, kannst du uns nur eine allgemeine Anfrage per E-Mail schicken.",
      listHeader: "Wenn du zustimmst, erhalten wir diese Daten:",
      cta: {
        allow: "Zustimmen",
        denies: "Ablehnen"
      },
      toast: {
        emailClientNotFound: "Wenn du Hilfe brauchst, schreib uns an: {{emailAddress}}"
      }
    },
    chooseCategory: {
      header: "Anfrage stellen",
      title: {
        category: "Wähle ein Thema",
        subCategory: "Kannst du uns mehr dazu sagen?"
      },
      subTitle: {
        category:
          "Wähle das Thema, um das es geht, damit wir dir besser helfen können. Wir antworten dir so bald wie möglich, während der Bürozeiten."
      }
    }
  }
};
