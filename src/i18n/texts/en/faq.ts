/*
 * Holds the English wording of the app's help questions, as plain data with no logic: a question
 * title and a Markdown answer under a numeric string key. Both imports are type-only, so they
 * vanish when compiled and the Italian texts are not loaded through here; they serve just to type
 * the object against the Italian one. Control never enters this module beyond building the
 * constant. Whoever displays an answer has to fill in the double-brace placeholders and render the
 * Markdown, since the strings carry both in raw form.
 */
import type { Translated } from "@/i18n/keys";
import type { faq as italian } from "@/i18n/texts/it/faq";

/**
 * The constant wraps an inner object also called faq, so a title is reached as
 * faq.faq["12"].title. Keys are identifiers, not positions: "9" is followed by "11", and
 * renumbering would make an existing key return another answer. Placeholder names such as
 * bookingUrl must stay spelled as the code that fills them expects. Most sit inside a Markdown
 * link's parentheses and need a bare address, but recoveryPages in "8" directly follows
 * "instructions", so its value must bring its own punctuation or line break. Blank lines (\n\n)
 * separate paragraphs from lists; keep them when editing.
 */
export const faq: Translated<typeof italian> = {
  faq: {
    "1": {
      title: "What is SPID?",
      content:
        "SPID is Italy’s Public Digital Identity System: a **personal** username and password that let you log in to Zelvo and to the online services of public administrations.\n\nIt’s issued by an identity provider of your choice. You’ll find all the information on the [official SPID website](https://www.spid.gov.it)."
    },
    "2": {
      title: "I don’t have SPID: how can I get it?",
      content:
        "You can apply to one of the identity providers listed on the [SPID website](https://www.spid.gov.it):\n\n1. compare the providers and choose the one you prefer;\n2. keep a valid identity document, your health insurance card, your email address and your mobile phone at hand;\n3. follow the provider’s instructions to have your identity verified.\n\nWhen your SPID is active, come back to Zelvo and log in with your new credentials. If you have an Electronic Identity Card, you can use that instead: you don’t need SPID."
    },
    "3": {
      title: "How do I log in to Zelvo with SPID?",
      content:
        "1. Choose to log in with SPID.\n2. Select your identity provider from the list.\n3. On its page, enter your SPID username and password.\n4. Confirm the login with the code you receive or with the provider’s app.\n5. Agree to send your data.\n\nThe first time, you’ll also choose an unlock code: it lets you reopen the app without using SPID every time."
    },
    "4": {
      title: "What do I need to log in with CIE?",
      content:
        "There are two ways to log in:\n\n- with the **CieID app**, if you have already activated your CIE credentials;\n- with your **card** and its **8-digit PIN**, if Zelvo can read the card on your phone: keep **NFC** turned on. You received the first 4 digits when you applied for the card and the last 4 together with the card."
    },
    "5": {
      title: "I don’t have a CIE: how can I get one?",
      content:
        "Ask your municipality for one: you can book an appointment on the [booking website]({{bookingUrl}}). On the [Electronic Identity Card portal](https://www.cartaidentita.interno.gov.it) you’ll find which documents to bring.\n\nWhen you apply, keep the receipt: it contains the first half of the PIN, which you’ll need to log in to Zelvo. In the meantime, if you have SPID, you can use that."
    },
    "6": {
      title: "Who is the identity provider?",
      content:
        "It’s the company or body that issued your SPID and looks after your credentials. When you log in to Zelvo, it’s the provider that checks your username and password: Zelvo doesn’t see them and doesn’t store them.\n\nMake sure you select your own provider from the list: the same credentials won’t work on another provider’s page."
    },
    "7": {
      title: "I don’t remember who my identity provider is: how do I find out?",
      content:
        "Try this:\n\n- search for “SPID” in your mailbox: the provider sent you an email when you activated it;\n- check whether your phone has the app of one of the providers on the list;\n- look at the text messages with the codes you used to log in to other services: they often show the provider’s name.\n\nZelvo can’t tell you who it is, because it only finds out when you select it."
    },
    "8": {
      title: "I forgot my SPID username or password: how do I recover them?",
      content:
        "Only your identity provider can help you recover them: Zelvo doesn’t know your credentials.\n\nOpen its recovery page and follow the instructions{{recoveryPages}}\n\nThen log in to Zelvo with the new credentials. If you can’t recover them, contact the provider’s support."
    },
    "9": {
      title: "I’m not getting the code to confirm my login: what can I do?",
      content:
        "The code is sent by your identity provider, not by Zelvo. Check that your phone has signal and is connected, then:\n\n- if you’re waiting for a text message, wait a minute and ask for a new one from the same page;\n- if you use the provider’s app, open it: the request to approve may be there even if you got no notification.\n\nHave you changed your number or phone? Update your details with your identity provider, then try again."
    },
    "11": {
      title: "Why can’t I log in with SPID?",
      content:
        "The error message tells you what happened. The most common cases are:\n\n- **too many failed attempts**: wait a few minutes, check your credentials and try again;\n- **too much time**: the provider’s page has expired, start again from the beginning;\n- **consent denied**: to log in you need to agree to send your data;\n- **security level too low**, or **identity suspended or revoked**: only your identity provider can fix this, so contact them.\n\nIf the provider’s page doesn’t open, check your connection and try again later."
    },
    "12": {
      title: "How often do I need to log in with SPID or CIE?",
      content:
        "It depends on how you chose to log in:\n\n- with **quick access**, once a year;\n- otherwise, every 30 days.\n\nAt all other times, all you need is your unlock code, your face or your fingerprint. You’ll also need SPID or CIE again if you log out of the app, reinstall it or forget your unlock code."
    },
    "13": {
      title: "What data does Zelvo receive when I log in with SPID or CIE?",
      content:
        "It receives the data needed to recognize you, such as your name, surname, fiscal code and date of birth. If you log in with SPID, it may also receive the email address you gave your identity provider.\n\nBefore you complete the login, you see the list of data and decide whether to send it. Zelvo never receives your password or your CIE PIN.\n\nThe [privacy notice]({{privacyUrl}}) explains how we process this data: you’ll also find it in the app, under “Privacy Policy and Terms of Service”. Your rights are set out in the [EU data protection regulation](https://eur-lex.europa.eu/eli/reg/2016/679/oj): if you think they aren’t respected, you can turn to the [Italian Data Protection Authority](https://www.garanteprivacy.it)."
    },
    "14": {
      title: "I’m afraid someone has logged in to Zelvo as me: what should I do?",
      content:
        "Act right away:\n\n1. **Secure your digital identity**: change your password with your identity provider.\n2. **Lock access to Zelvo**: go to the [Zelvo website]({{zelvoUrl}}) from a browser, log in with SPID or CIE and choose to lock access to the app. Keep the recovery code: you’ll need it to unlock access.\n\nIf you have lost your phone instead, you can log out of Zelvo remotely from the same website."
    },
    "15": {
      title: "I entered the wrong CIE PIN: what happens?",
      content:
        "You have 3 attempts. After the third mistake the PIN is blocked, to protect your identity.\n\nTo unblock it you need the **PUK**, an 8-digit code you received together with the PIN, also in two parts:\n\n1. open the CieID app;\n2. enter the PUK and choose a new PIN;\n3. come back to Zelvo and use the new PIN.\n\nCan’t find the PUK? Read [where to find your PIN and PUK]({{pinPukUrl}}). In the meantime you can log in with SPID."
    },
    "16": {
      title: "Why won’t my phone read my CIE?",
      content:
        "Try these steps, one at a time:\n\n1. check that **NFC** is turned on in your phone’s settings;\n2. take off the phone’s cover and lay phone and card on a surface that isn’t metal;\n3. on iPhone, hold the card to the top of the phone; on Android, move it slowly across the back;\n4. when reading starts, keep the card still until it’s finished;\n5. move other cards away: the phone must find only one.\n\nIf your phone doesn’t have NFC, log in with SPID or with the CieID app."
    },
    "17": {
      title: "What is the unlock code for?",
      content:
        "It’s the 6-digit code that protects your data: you use it to reopen Zelvo and to authorize some operations. You choose it yourself, it only works on this phone and you shouldn’t share it with anyone.\n\nIf you get it wrong several times, you’ll have to wait before trying again. After 8 mistakes you’ll be logged out of the app and will need to log in again with SPID or CIE."
    },
    "18": {
      title: "I forgot my unlock code: what should I do?",
      content:
        "You can choose a new one:\n\n1. on the screen that asks for the code, select “Did you forget the unlock code?”;\n2. confirm: you’ll be logged out of the app;\n3. log in again with SPID or CIE;\n4. choose your new code.\n\nYou won’t lose your messages. Nobody can tell you the old code, not even support: it’s stored only on your phone."
    },
    "19": {
      title: "Which unlock code can I choose?",
      content:
        "A 6-digit code that’s hard to guess. You can’t use:\n\n- the same digit repeated, such as 000000;\n- six consecutive digits, such as 123456 or 654321.\n\nAvoid your date of birth and codes you use elsewhere, too. You can change it at any time in the “Security” section."
    },
    "20": {
      title: "What is biometric recognition for?",
      content:
        "It lets you use your face or fingerprint instead of the unlock code, both to reopen Zelvo and to authorize operations.\n\nYour unlock code still works: you’ll need it if recognition fails."
    },
    "21": {
      title: "Does Zelvo store my face or my fingerprint?",
      content:
        "No. Recognition is done by your phone, which only tells Zelvo whether it succeeded or not. Your face and fingerprint data stays on the device: Zelvo doesn’t receive it and doesn’t store it.\n\nRemember that anyone who has registered their face or fingerprint on your phone can enter the app."
    },
    "22": {
      title: "How do I turn biometric recognition on or off?",
      content:
        "1. Open Zelvo’s Settings (or your Profile).\n2. Select “Security”.\n3. Use the “Biometric recognition” switch. To turn it on, enter your unlock code; to turn it off, use your face or fingerprint.\n\nCan’t see the switch? Set up your face or fingerprint in your phone’s settings first, then come back to Zelvo. If your phone has no sensor, keep using your unlock code."
    },
    "23": {
      title: "Who can write to me on Zelvo?",
      content:
        "Only public bodies that offer a service on Zelvo, such as a municipality or a national administration. They write to you when they have something that concerns you: a deadline, a notice to pay, the outcome of a request.\n\nYou decide who can do so: open your [Preferences](zelvoit://profile/preferences) and select “Use of services”. You can also turn off a single service from its page."
    },
    "24": {
      title: "How do I archive a message and find it again?",
      content:
        "1. Press and hold the message in your “Inbox”.\n2. If you like, select other messages.\n3. Choose “Archive”.\n\nThe message isn’t deleted: you’ll find it in the “Archived” list. To move it back to your “Inbox”, press and hold it and choose “Unarchive”."
    },
    "25": {
      title: "Why am I not getting notifications of my messages?",
      content:
        "Check these three things:\n\n1. **Your phone**: open the system settings, select Zelvo and allow notifications. Also check that no silent mode is on.\n2. **The service**: open the page of the service that writes to you and turn on “Send you push notifications”.\n3. **Your connection**: without internet, notifications don’t arrive.\n\nYou’ll find your messages in Zelvo anyway, even without a notification."
    },
    "26": {
      title: "How do I find a message?",
      content:
        "1. In the Messages section, select the magnifying glass at the top.\n2. Type at least three characters: a word from the subject, the name of the public body or of the service.\n\nThe search includes archived messages, but only those already loaded on your phone. If you’re looking for an old message, scroll down the list first to load it, then try again."
    },
    "27": {
      title: "How do I stop getting messages from a service?",
      content:
        "1. Open a message from that service.\n2. Select the service’s name at the top: its page opens.\n3. Turn off “Contact you in app”.\n\nThe messages you’ve already received stay in Zelvo. Think it over: you might miss important deadlines or notices. If you just want fewer alerts on your phone, turn off “Send you push notifications”."
    },
    "28": {
      title: "I don’t understand what the message is asking: who do I turn to?",
      content:
        "To the public body that sent it to you: it’s the only one that knows your case. Zelvo delivers messages but doesn’t decide what they say.\n\n1. At the bottom of the message, select “Contact the sender” and choose how to write to or call them.\n2. If they ask for a reference, select “Show more data” and copy the message ID.\n\nCan’t see any contacts? Select the service’s name at the top and look for them on its page."
    },
    "29": {
      title: "How do I add a due date to my calendar?",
      content:
        "Open the message: if it contains a notice that’s still to be paid and has a due date, you’ll find the button to add a reminder above the text.\n\nThe first time, let Zelvo use your calendar and choose where to save it. You can remove the reminder with the same button. To change calendar, go to your [Preferences](zelvoit://profile/preferences)."
    },
    "30": {
      title: "Why can’t I open an attachment?",
      content:
        "Check your connection and try again: the attachment is downloaded when you select it.\n\n- If the **preview** isn’t available, save the document and open it with a PDF app.\n- If the file is **corrupt** or in an **unsupported format**, ask the sender to send it again: attachments are prepared by the public body and Zelvo can’t fix them."
    },
    "31": {
      title: "How do I pay the notice in a message?",
      content:
        "1. Open the message and select the button to pay: the notice data is already filled in.\n2. Check the amount and the public body, then choose your payment method.\n3. Check the fee and confirm.\n\nIf the payment doesn’t start, update Zelvo to the latest version and check that you have confirmed your email address."
    },
    "32": {
      title: "I’ve already paid, but the notice isn’t marked as paid: why?",
      content:
        "**Don’t pay again.** It can take a while for a payment to be recorded, especially if you paid outside Zelvo.\n\nLater, close the app and open the message again: we’ll check the status once more. If it hasn’t changed after a few days, contact the public body that sent you the notice and show them the payment receipt."
    },
    "33": {
      title: "Where do I find the data of the notice I need to pay?",
      content:
        "They are printed on the notice, near the QR code:\n\n- the **notice code**, 18 digits;\n- the **fiscal code of the creditor body**, 11 digits. It isn’t your own fiscal code.\n\nType them without spaces. If you can, scan the QR code: you won’t have to type anything."
    },
    "34": {
      title: "How do I pay a notice I received on paper?",
      content:
        "1. Choose to pay a notice or, if you see it at the bottom, select “Scan”.\n2. Scan the QR code printed on the notice.\n3. Check the data and go to the payment.\n\nThe code won’t scan? You can upload a photo or a PDF of the notice, or type in its data. If the camera doesn’t open, let Zelvo use it from your phone’s settings."
    },
    "35": {
      title: "I entered the data, but Zelvo can’t find the notice: why?",
      content:
        "Check the numbers again: the notice code has 18 digits and the body’s fiscal code has 11. One wrong digit is enough.\n\nIf the data is correct, the notice may be:\n\n- already paid;\n- expired;\n- canceled by the public body.\n\nIn these cases, contact the body that issued it: you’ll find its contact details on the notice."
    },
    "36": {
      title: "Which notices can I pay with Zelvo?",
      content:
        "All those with the **Tallix** logo, the platform for payments to public administrations: a tax or a fine, for example. To find out more, visit the [Tallix website]({{makerUrl}}).\n\nYou can also pay a notice in someone else’s name: all you need is the QR code or the notice data. If the logo isn’t there, follow the public body’s payment instructions."
    },
    "37": {
      title: "How do I add a payment method?",
      content:
        "1. Open your [Wallet](zelvoit://main/wallet) and choose to add an item.\n2. Select payment methods, then the one you want.\n3. Follow the instructions: you’ll be asked to authorize the operation with your bank or payment app.\n\nIf authorization is denied, ask your bank whether the card is enabled for online purchases."
    },
    "38": {
      title: "How do I get a payment receipt?",
      content:
        "1. Open the transaction from the list of payments.\n2. At the bottom of its details, select the button to get the receipt.\n3. Save the PDF or share it.\n\nCan’t see the button? For older transactions the receipt isn’t available in the app: ask the public body you paid for proof of payment."
    },
    "39": {
      title: "Why can’t I find a payment in the list?",
      content:
        "- If you paid **recently**, the receipt may not be ready yet: open the list again in a few minutes.\n- If you paid **some time ago**, scroll to the bottom of the list and show earlier transactions.\n- If the payment **failed**, there’s no receipt.\n\nIf your account shows a charge but you can’t find anything here, open a request to support."
    },
    "40": {
      title: "I paid twice or by mistake: how do I ask for a refund?",
      content:
        "Ask the public body that received the payment: the money went to them, and Zelvo can’t give it back to you.\n\nIn the transaction details you’ll find the data to give them: name of the body, notice code, amount and date. If you have the receipt, attach it to your request."
    },
    "41": {
      title: "Which payment methods can I use?",
      content:
        "Credit, debit and prepaid cards, PayPal and BANCOMAT Pay. You’ll see the full, up-to-date list when you add a method or pay a notice.\n\nNot every method works for every payment: for large amounts, for example, some may not be available. You’ll see the ones you can use before you confirm."
    },
    "42": {
      title: "How do I remove a payment method?",
      content:
        "1. Open your [Wallet](zelvoit://main/wallet) and select the method.\n2. Scroll to the bottom and choose to remove it.\n3. Confirm.\n\nIf you had linked it to an initiative, it will be removed from there too. The receipts of payments you’ve already made stay available."
    },
    "43": {
      title: "Why do I pay a fee?",
      content:
        "It’s charged by the payment provider: the bank or company that transfers the money to the public body. Zelvo doesn’t set it and doesn’t collect it.\n\nEach provider has its own cost: you always see the exact amount before you confirm. If there’s more than one, compare their fees and choose the cheapest."
    },
    "44": {
      title: "Why is the amount different from the one on the notice?",
      content:
        "Because the public body can update it after sending you the notice: for example, if the due date has passed in the meantime. Zelvo shows you the amount the body is asking for right now.\n\nIf it doesn’t look right, **don’t pay** and ask the body that issued the notice to explain."
    },
    "45": {
      title: "The payment failed: have I been charged?",
      content:
        "Read the message you saw at the end:\n\n- if it says that **nothing was charged**, you can try again;\n- if you **interrupted** the payment, check whether there’s a receipt and wait a few minutes before trying again;\n- if you need to **wait for confirmation**, you’ll get the outcome by email: it can take up to 15 minutes;\n- if the amount was **refunded**, it’s usually available again within a few minutes. If you don’t see it after 5 working days, contact support."
    },
    "46": {
      title: "Who is the payment provider and how do I choose one?",
      content:
        "It’s the bank or company that carries out the payment for you. It’s also called a PSP, payment service provider.\n\nAfter choosing your method, you’ll see the available providers with their fees: you can use one even if you’re not its customer. If there’s only one, we select it for you and you’ll find it in the summary."
    },
    "47": {
      title: "What will I find in the Services section?",
      content:
        "The public bodies on Zelvo, national and local, with the services they offer you. For each service you can:\n\n- read what it’s for;\n- find the contacts and website of whoever runs it;\n- decide whether it can write to you and send you notifications.\n\nSome services can also be activated or used directly from their page."
    },
    "48": {
      title: "How do I search for a public body or a service?",
      content:
        "1. Open [Services](zelvoit://main/services) and select the search bar.\n2. Type the **name of the public body**, for example your municipality: the search doesn’t recognize the names of single services.\n3. Select the body to see all its services."
    },
    "49": {
      title: "Why can’t I find my municipality or another public body?",
      content:
        "Check that you’ve spelled the name correctly and try with a single word. If it doesn’t appear, the body probably doesn’t offer services on Zelvo yet: it’s up to them to decide if and when.\n\nIn the meantime, you can contact them through their website or their offices."
    },
    "50": {
      title: "What can I decide for each service?",
      content:
        "On the service’s page, under “This service can”, you choose whether it can:\n\n- **contact you in app**, that is, send you messages on Zelvo;\n- **send you push notifications** when it writes to you;\n- **receive read receipts**, that is, know whether you’ve opened its messages.\n\nSome options may be missing: it depends on the service. You can change your mind whenever you like."
    },
    "51": {
      title: "What happens if I turn off a service?",
      content:
        "It will no longer be able to send you messages on Zelvo, so you won’t get its notifications either. The messages you’ve already received stay in the app.\n\nTo turn it back on, return to its page and switch on “Contact you in app”. What it couldn’t send you in the meantime may not arrive: if you were expecting a communication, contact the public body."
    },
    "52": {
      title: "I have a problem with a service: who do I turn to?",
      content:
        "To the public body that runs it. On the service’s page, under “Contacts and info”, you’ll find how to call them, write to them or open their website.\n\nIf it’s Zelvo that isn’t working, for example the page doesn’t open or a choice isn’t saved, open a request to our support from this page."
    },
    "53": {
      title: "How do I change my email address?",
      content:
        "1. Open Settings (or your Profile) and select “Your data”.\n2. Next to your email address, select “Edit”.\n3. Enter the new address: it must be yours alone, as two people can’t use the same one.\n4. Open the email we send you and select the link to confirm it.\n\nCan’t find it? Look in your spam folder or ask for a new one from the confirmation screen."
    },
    "54": {
      title: "How do I change my unlock code?",
      content:
        "1. Open Settings (or your Profile) and select “Security”.\n2. Choose “Change the unlock code”.\n3. Enter your current code: your face or fingerprint isn’t enough here.\n4. Enter the new 6-digit code twice."
    },
    "55": {
      title: "How do I get a copy of my data?",
      content:
        "1. Open [Privacy Policy and Terms of Service](zelvoit://profile/privacy-main).\n2. Select “Download your data” and send the request.\n3. When the copy is ready, you’ll receive an email with a link and a password that last 15 days.\n\nAs long as you see “In progress”, your request is being processed: there’s no need to send it again."
    },
    "56": {
      title: "How do I delete my profile?",
      content:
        "1. Open [Privacy Policy and Terms of Service](zelvoit://profile/privacy-main).\n2. Select “Delete your profile” and read what happens.\n3. Confirm the request.\n\nYour profile will be deleted within 30 days. If you change your mind before then, log in to Zelvo, go back to the same section and cancel the request.\n\nDo you just want to stop using the app on this phone? Simply log out of Zelvo: your profile stays active."
    },
    "57": {
      title: "What will I find in my Wallet?",
      content:
        "Everything you’ve added: payment methods, bonuses, discounts and initiatives and, if they’re available to you, your documents. Select a card to see its details.\n\nIs something missing? Check your connection, then close and reopen the app. If you change phone, you’ll find your payment methods and initiatives again, because they’re linked to your profile. Documents need to be added again."
    },
    "58": {
      title: "What are the bonuses and initiatives on Zelvo?",
      content:
        "They are benefits offered by public bodies: discounts, refunds or an amount to spend. On Zelvo you can apply for them, see how much you have left and check your transactions.\n\nEach initiative has its own requirements, rules and end date: you’ll find them on its page, before you join."
    },
    "59": {
      title: "How do I apply for a bonus or join an initiative?",
      content:
        "1. Open the page of the service that offers it: you’ll find it in the [Services](zelvoit://main/services) section, or through the message in which the public body tells you about it.\n2. Read the requirements and conditions.\n3. Start the request and answer the questions.\n4. Wait for the outcome: you’ll see it right away or receive a message on Zelvo."
    },
    "60": {
      title: "I’ve joined an initiative: what do I do now?",
      content:
        "Open it from your [Wallet](zelvoit://main/wallet) and check whether there’s anything to set up:\n\n- if it gives **refunds**, enter the IBAN you want to receive them on and the payment methods you’ll use for your purchases;\n- if it gives **discounts**, you can use it right away: choose how to authorize payments.\n\nUntil the setup is complete, you’ll see an alert saying what’s missing."
    },
    "61": {
      title: "Where and on what can I spend the bonus?",
      content:
        "The public body that offers it decides. To find out:\n\n1. open the initiative from your [Wallet](zelvoit://main/wallet);\n2. select the information icon at the top;\n3. read the rules, the dates within which you can spend it and the percentage you get back.\n\nIf you’re not sure whether a purchase is covered, ask the public body before you make it."
    },
    "62": {
      title: "The data used to check the requirements is wrong: what do I do?",
      content:
        "Zelvo can’t change it: it comes from the public bodies that manage it. For example, your residence is recorded by your municipality.\n\n1. Read the requirements on the initiative’s page again and find the one that isn’t met.\n2. Ask the body that manages that data to correct it.\n3. When it’s been updated, send your request again, if applications are still open.\n\nIn the declarations you make yourself, always enter true and up-to-date information."
    },
    "63": {
      title: "How do I use the bonus in a shop?",
      content:
        "Open the initiative from your [Wallet](zelvoit://main/wallet). If it gives a discount, choose to authorize a payment and then:\n\n- scan the QR code the merchant shows you, check the amount and confirm;\n- or create a barcode and have it scanned at the checkout before it expires.\n\nIf it gives a refund, pay as usual with one of the methods you’ve linked: you’ll receive the refund later."
    },
    "64": {
      title: "Where do I see how much I have left and my transactions?",
      content:
        "Open the initiative from your [Wallet](zelvoit://main/wallet): the available amount is at the top, with your latest transactions below. Select a transaction to read its details, or open the full list.\n\nNext to the balance is the date of its last update: your most recent purchases may not be included yet."
    },
    "65": {
      title: "Why can’t I see a purchase among my transactions?",
      content:
        "Check that:\n\n- a few days have passed: the purchase may not have been recorded yet;\n- you paid with a **method linked** to the initiative, and it was already active at the time;\n- the purchase follows the initiative’s **rules**.\n\nIf everything is in order but the purchase doesn’t appear, keep the receipt and open a request to support."
    },
    "66": {
      title: "Where do I find the bonuses and initiatives I’ve activated?",
      content:
        "In your [Wallet](zelvoit://main/wallet), together with your payment methods. Select one to see its balance, end date and transactions.\n\nIf you’ve just sent your request, it will appear once it’s accepted. A payment method can be linked to more than one initiative: you’ll find the compatible ones on its page."
    },
    "67": {
      title: "Who offers the bonuses?",
      content:
        "Public bodies, not Zelvo. It’s the public body that decides who can receive them, how much they’re worth and how they’re used, and that assesses the requests.\n\nIts name is shown on the initiative’s page: if you have doubts about the requirements or the outcome, contact them. If you have a problem with the app, write to our support."
    },
    "68": {
      title: "How do I get the Deviv Orovuro Zurezirav?",
      content:
        "It’s the card that offers discounts and opportunities to people **aged 18 to 35**, for Italian and European citizens who live in Italy.\n\n1. In your [Wallet](zelvoit://main/wallet), choose to add an item and select the card.\n2. Read the conditions and activate it.\n\nOnce it’s active, you’ll find it in your Wallet. If activation takes longer, we’ll let you know with a message."
    },
    "69": {
      title: "How do I know if I meet the requirements?",
      content:
        "You can read them before sending your request. They may concern, for example, your ISEE, your residence or your date of birth: some are checked with the public bodies that already hold your data, others you declare yourself. For tax benefits, you can also read the guides of the [Italian Revenue Agency](https://www.agenziaentrate.gov.it).\n\nIf a requirement isn’t met, we tell you right away and the request isn’t sent. If you think it’s a mistake, contact the public body that offers the initiative."
    },
    "70": {
      title: "Who can apply for the Ruruz edeva Vodidiz?",
      content:
        "You can apply for one or more years. For each year you select:\n\n- your ISEE must not be over €15,000;\n- your residence must be in Italy.\n\nOpen the service’s page, choose the years and say where you lived. When the rankings are final, you’ll receive a message on Zelvo."
    },
    "71": {
      title: "What are self-declarations?",
      content:
        "They are statements you make yourself, under your own responsibility, without attaching documents, as [Presidential Decree 445 of 2000]({{selfDeclarationsUrl}}) allows. Some initiatives ask for them when you apply.\n\nAnswer only if you’re sure and the information is up to date. Next to the questions you’ll find the law they refer to. If in doubt, stop the request and ask the public body: you can come back to it as long as applications are open."
    },
    "72": {
      title: "How long do I have to wait for the outcome of my request?",
      content:
        "It depends on the initiative: sometimes you get the outcome right away, other times the public body needs to assess your application or publish a ranking.\n\nThere’s no need to send your request again. When there’s news you’ll receive a message on Zelvo: keep notifications on so you don’t miss it. To find out how long it takes, contact the public body."
    },
    "73": {
      title: "Which IBAN can I use for refunds?",
      content:
        "That of an account **in your name**. You enter it when you set up the initiative and can use it again for others.\n\nTo change it, open the initiative from your [Wallet](zelvoit://main/wallet) and, in its settings, select the IBAN for refunds. Check it carefully: with a wrong IBAN the refund won’t arrive."
    },
    "74": {
      title: "Why can’t I see the bonus I’m looking for?",
      content:
        "This list shows the bonuses you apply for from here; those marked “upcoming” need a newer version of Zelvo. Try this:\n\n1. update Zelvo to the latest version: the newest ones may need it;\n2. look for the public body that offers it in the [Services](zelvoit://main/services) section: some initiatives are activated from the service’s page;\n3. check the body’s website to see whether you apply for the bonus in another way or applications have closed."
    },
    "75": {
      title: "Which payment methods can I link to an initiative?",
      content:
        "The cards you’ve saved in your [Wallet](zelvoit://main/wallet) that are compatible: you’ll see them during setup. You can link more than one and change them whenever you like.\n\nIf a method is still being activated, wait: purchases only count from when the method is active. If your card isn’t there, add it to your Wallet first."
    },
    "76": {
      title: "I haven’t received a refund: what can I do?",
      content:
        "1. Open the initiative from your [Wallet](zelvoit://main/wallet) and look for the refund among your transactions.\n2. If it’s been **made**, check the account of the IBAN shown: it can take a few days for the money to arrive.\n3. If it has **failed**, check your IBAN and enter a valid one in your name.\n4. If you **can’t find it**, the amount may still be waiting: you’ll see it next to the available balance."
    },
    "77": {
      title: "Can I leave an initiative?",
      content:
        "Yes, but **you won’t be able to join it again**. You won’t lose any refunds you’re owed.\n\n1. Open the initiative from your [Wallet](zelvoit://main/wallet).\n2. Select the information icon at the top, then choose to remove it.\n3. Read what it means and confirm.\n\nThe initiative will disappear from your Wallet within 48 hours."
    },
    "78": {
      title: "Where do I find the receipts of my payments?",
      content:
        "In the Payments section, under your Tallix receipts. Select one to see its details and get the PDF to save or share. If you don’t see the Payments section, you’ll find your transactions at the bottom of your Wallet.\n\nThey also include notices you paid outside Zelvo, through channels enabled for Tallix. For older payments, scroll to the bottom of the list and show the earlier ones."
    },
    "79": {
      title: "Why can’t I pay with a method I’ve saved?",
      content:
        "Open the method from your [Wallet](zelvoit://main/wallet) and check that:\n\n- it hasn’t **expired**;\n- the **“In app payments”** option is on.\n\nIf everything is in order, the method may not be compatible with that amount, or your bank may have refused the payment: because of a spending limit, for example. Try another method or contact your bank."
    },
    "80": {
      title: "My card has expired: what should I do?",
      content:
        "You can’t pay in app with an expired card anymore. When you receive the new one:\n\n1. open the old card from your [Wallet](zelvoit://main/wallet) and remove it;\n2. add the new one as a payment method;\n3. if you used it for an initiative, link the new card there too."
    },
    "81": {
      title: "Is it safe to save my card on Zelvo?",
      content:
        "Yes. Your card data is kept by the Tallix payment platform, not on your phone: in the app you only see the last digits. No payment starts without your confirmation.\n\nTo verify the card we may temporarily hold €0.02, which will be returned to you. Never share your card data by email, phone or message: Zelvo won’t ask you for it."
    }
  }
};
