/*
 * Supplies the English wording for the message list, message details, PDF preview, notification
 * prompts, email forwarding and reminders. Nothing runs here: the text sits in one nested
 * constant, and each string is identified by its key path, such as messages.cta.archive. The
 * Italian object of the same name is imported under the alias italian to avoid a clash, and only
 * its type is used. Both imports are erased when compiled, so loading the English text does not
 * pull in the Italian text. The Italian keys are therefore the reference: add or rename a key
 * there first, then here.
 */
import type { Translated } from "@/i18n/keys";
import type { messages as italian } from "@/i18n/texts/it/messages";

/**
 * Keep names in double braces exactly as written, since values are matched by name: "Pay €
 * {{amount}}" with 12,50 gives "Pay € 12,50", so the amount must arrive without its own currency
 * sign. In the help texts, two spaces before \n form a Markdown line break. bodyPt1 to bodyPt5,
 * joined in order, reproduce bottomSheet.body exactly; the spaces ending bodyPt1 and bodyPt3 keep
 * words apart, and an edit to one version belongs in the other. Help texts also quote labels such
 * as “Unarchive” and “Contact the sender”, so renaming cta.unarchive or footer.contacts means
 * updating those sentences too.
 */
export const messages: Translated<typeof italian> = {
  messages: {
    accessibility: {
      message: {
        read: "Message",
        unread: "Unread message",
        archived: "Archived message",
        description:
          "{{newMessage}} {{selected}}, received by {{organizationName}}, {{serviceName}}. {{subject}}. {{receivedAt}}. {{state}}",
        received_on: "received on",
        received_at: "received at",
        selected: "selected"
      }
    },
    contextualHelpTitle: "What you’ll find in Messages",
    contextualHelpContent:
      "**This is where you receive the communications that public bodies send to you personally.**  \nThe “Inbox” list holds all your messages, newest first. Pull down to check for new ones.  \n\nIf a message has a due date to remember, open it: you can add a reminder to your phone’s calendar. If it contains a notice to pay, you can pay it right away.  \n\nTo keep the list tidy, archive the messages you no longer need: press and hold a message, select any others you want to move and choose “Archive”.  \n\nArchived messages are not deleted: you’ll find them in the “Archived” list. To move them back to the “Inbox”, press and hold them and choose “Unarchive”.",
    contentTitle: "Messages",
    refresh: "Refresh",
    loading: "Loading Messages...",
    yesterday: "yesterday",
    loadingErrorTitle: "Loading messages has failed",
    unknownSender: "Unknown sender",
    noContent: "This message has no content",
    counting: {
      one: "1 message"
    },
    tab: {
      inbox: "Inbox",
      archive: "Archived"
    },
    errorLoading: {
      details: "We couldn’t load the message. Please try again.",
      senderInfo: "Sender service unknown",
      serviceInfo: "Service info unknown",
      departmentInfo: "Department unknown",
      noTitle: "No title"
    },
    cta: {
      archive: "Archive",
      unarchive: "Unarchive",
      selectAll: "Select all",
      deselectAll: "Deselect all",
      pay: "Pay € {{amount}}",
      onlyPay: "Pay",
      paid: "Paid",
      seeNotice: "See notice",
      reminder: "Add a reminder",
      reminderShort: "Reminder",
      reminderCalendarSelect: "In which calendar you want to add the reminder?",
      reminderTitle: "Reminder for: {{title}}",
      reminderAlertTitle: "An event already exists",
      reminderAlertDescription:
        "There is already an event corresponding to the message selected in the calendar. Do you want to keep the previous one or add a new one?",
      reminderAlertKeep: "Keep the previous event",
      reminderAlertAdd: "Add a new event",
      reminderAddSuccess: "Reminder added",
      reminderAddFailure: "Error adding reminder, please retry",
      reminderRemoveSuccess: "Reminder removed",
      reminderRemoveFailure: "Error removing reminder, please retry",
      preferenceCalendarSelect: "In which calendar do you want to save your reminders?",
      helper: "Do you need help?",
      reminderRemoveRequest: {
        title: "Are you sure you want to remove this reminder?",
        ok: "Remove reminder",
        cancel: "Cancel the operation"
      },
      calendarPermDenied: {
        title: "Enable access",
        description: "We do not have access to your calendar. Please enable access to continue.",
        ok: "Enable access",
        cancel: "Cancel"
      },
      errors: {
        noCalendar: "There is no calendar to add the reminder to",
        noCalendarHint: "Create one in your phone's calendar app, then try again.",
        fetchCalendars: "Error fetching calendars"
      }
    },
    badge: {
      expired: "Expired",
      paid: "Paid"
    },
    archive: {
      emptyMessage: {
        title: "Your archive is empty.",
        subtitle:
          "To move a message here, press and hold it in your inbox: you can archive more than one at a time. Archived messages always stay available and also show up when you search."
      }
    },
    inbox: {
      emptyMessage: {
        title: "Your message list is empty.",
        subtitle: "Refresh to check for any new messages."
      }
    },
    operations: {
      archive: {
        success: "Message archived",
        failure: "We couldn’t archive the message. Please try again."
      },
      generic: {
        failure: "Operation failed",
        success: "Operazione successful!"
      },
      restore: {
        success: "Message unarchived",
        failure: "We couldn’t unarchive the message. Please try again."
      }
    },
    search: {
      emptyState: {
        title: "Enter at least three letters"
      },
      input: {
        cancel: "Cancel",
        clear: "Erase",
        placeholderShort: "Enter text"
      },
      noResults: {
        title: "No results found",
        subtitle: "We search the titles, senders and services of your messages.",
        older: "To find older messages, first scroll down your inbox or archive."
      }
    }
  },
  messageDetails: {
    accessibilityAttachmentIcon: "Includes attachments",
    contextualHelpTitle: "Do you need help with this message?",
    contextualHelpContent:
      "If the content of the message isn’t clear, ask the public body that sent it to you: at the bottom of the message, select “Contact the sender”. If it’s the app that isn’t working, open a request to Zelvo’s support.",
    headerTitle: "Message",
    emptyMessage: "This message has no text",
    loadingText: "Loading message details",
    pleaseWait: "Wait a few moments",
    withdrawn: "This message is no longer available",
    errorText: "We couldn’t load the message",
    retryText: "Retry",
    submitBugText:
      "If the problem is not resolved, report it with the '?' icon at the top right, thank you!",
    addMemo: "Add a reminder on <b>{{date}}</b> at <b>{{hour}}</b>",
    dateSending: "Date sent",
    sender: "Sender",
    service: "Service",
    question: "Do you have questions about this message?",
    answer: "Contact the public body that sent it to you and give them this code:",
    call: "Call",
    sendEmail: "Send email",
    write: "Write",
    id: "Message ID",
    remoteContentError: {
      title: "The message details could not be retrieved",
      body: "We detected an error in the information provided by the sender. Try again in a few minutes. If the issue persists, contact Support."
    },
    attachments: {
      loading: "Loading document...",
      badFormat: "The attachment format is not supported. Please contact the sender",
      corruptedFile: "The attachment is corrupt and can't be opened. Please contact the sender",
      downloadFailed:
        "The attachment is currently not available. Please try again or contact the sender",
      showPreview: "Show preview",
      failing: {
        details: "An error occurred while downloading the attachment. Retry or create a ticket"
      }
    },
    banner: {
      content1: "This is a",
      content2: "dynamic message:",
      content3: "its content may change over time to give you up-to-date information.",
      action: "Learn more"
    },
    bottomSheet: {
      title: "What's a dynamic message?",
      body: "It's a message that the sender can edit after you've received it. This way, the information you read is always up to date.\n\nThe sender can edit it only in specific cases: for example, if some information is outdated or an attachment is no longer valid. New information and important updates reach you in a new message.",
      bodyPt1: "It's a message that the sender can edit ",
      bodyPt2: "after you've received it",
      bodyPt3:
        ". This way, the information you read is always up to date.\n\nThe sender can edit it only in ",
      bodyPt4: "specific cases",
      bodyPt5:
        ": for example, if some information is outdated or an attachment is no longer valid. New information and important updates reach you in a new message."
    },
    footer: {
      contacts: "Contact the sender",
      showMoreData: "Show more data"
    },
    showMoreDataBottomSheet: {
      title: "Identification data",
      messageId: "Message ID",
      messageIdAccessibility: "ID messaggio, copy",
      tallixHeader: "Tallix notice",
      noticeCode: "Notice code",
      noticeCodeAccessibility: "Notice code, copy",
      entityFiscalCode: "Payee fiscal code",
      entityFiscalCodeAccessibility: "Payee fiscal code, copy"
    },
    contactsBottomSheet: {
      title: "Support",
      body: "If you are unclear about the content of the message, contact the Institution that sent it to you.",
      actions: {
        call: "Call",
        email: "Send email"
      },
      notOpened: {
        call: "You can call the Institution at: {{contact}}",
        email: "You can write to the Institution at: {{contact}}"
      }
    }
  },
  messagePDFPreview: {
    title: "PDF Preview",
    singleBtn: "Save or share",
    singleBtnAccessibility: "Save or share document",
    open: "Open",
    save: "Save",
    saveAccessibility: "Save document",
    savedAtLocation: "Document {{name}} was successfully saved in your Download folder.",
    share: "Share",
    shareAccessibility: "Share document",
    pdfAccessibility: "Preview of the PDF document",
    errors: {
      previewing: {
        title: "Preview is not available",
        body: "To view the document, download and open it with a PDF reader app."
      },
      sharing: "An error occurred while sharing the document",
      opening:
        "An error occurred while opening the document. You may not have a PDF reader installed.",
      saving: "An error occurred while saving the document"
    }
  },
  notifications: {
    profileBanner: {
      title: "Turn on push notifications to know when you get a message on Zelvo.",
      cta: "Turn on push notifications"
    },
    installation: {
      errorTitle: "Push notifications",
      errorMessage: "Registration with the push notifications service generated an error"
    },
    modal: {
      content: "Turn on push notifications to know immediately when you get a new message.",
      primaryButton: "Turn on notificatons",
      secondaryButton: "Not now",
      title: "Don't miss any important messages!"
    }
  },
  send_email_messages: {
    title: "Forward messages by email",
    subtitle: "You want Zelvo to forward message previews to",
    switch: {
      title: "Email a preview",
      subtitle: "You will get a preview of the message at your email address if the service allows."
    }
  },
  inbox: {
    enableButton: "Enable Inbox",
    disableButton: "Disable Inbox",
    enableCallToActionDescription: "Enable the inbox to view messages"
  },
  calendarEvents: {
    calendarSelect: "In which calendar you want to add the event?"
  },
  reminders: {
    emptyMonth: "No reminders for this month",
    loadMoreData: "Load more deadlines",
    noOtherDeadlines: "There are no more deadline"
  }
};
