/*
 * Holds the English wording for choosing who may send messages, for browsing and searching
 * institutions, and for a single service's page. It is plain data: nothing runs here beyond
 * building one object, and its text is reached by key path, for example
 * services.search.emptyState.noResults.title. The Italian object is imported as a type only, so it
 * shapes the compile-time check and the import leaves nothing behind at run time. Names in double
 * braces, such as pageName, are slots for values supplied when the text is shown, so they have to
 * keep their exact spelling.
 */
import type { Translated } from "@/i18n/keys";
import type { services as italian } from "@/i18n/texts/it/services";

/**
 * The annotation derives the expected shape from the Italian texts, so a key is renamed there and
 * here together. Singular and plural are separate keys, and the caller picks one: a count of 1
 * fits subtitleSingular, "1 available service", while 3 fits subtitlePlural, "3 available
 * services". Some strings carry Markdown: double asterisks mark bold, two spaces before a newline
 * force a line break, and a blank line starts a paragraph, so trimming those spaces alters the
 * layout. "Who can contact you?" appears as a title, as a menu value and quoted inside
 * contextualHelpContent; reword all three together.
 */
export const services: Translated<typeof italian> = {
  services: {
    optIn: {
      preferences: {
        completed: {
          title: "Preferences saved!",
          body: "You can always see the list of available services by visiting the Services section.",
          cta: "Continue"
        },
        banner: "You can change this choice anytime in {{pageName}} > Preferences",
        oldUsersBadge: "Current choice",
        choiceLabel: "Your choice",
        unavailable: "You can’t change this preference right now. Please try again later.",
        title: "Who can contact you?",
        body: "Zelvo is simple because there's nothing to set up: if an institution or a service have something important to tell you, they can send you a message.",
        quickConfig: {
          value: "Quick",
          label: "Quick setup",
          title: "Use quick setup",
          successAlert: "You have enabled the quick setup",
          body: {
            text1:
              "You'll receive messages only by the institutions which have something important to tell you.",
            text2: "You can always deactivate communications by services that do not interest you."
          }
        },
        manualConfig: {
          value: "Manual",
          label: "Manual setup",
          title: "Configure manually",
          successAlert: "You have enabled the manual configuration",
          body: {
            text1:
              "No one will contact you. To receive messages, you will have to enable services one by one."
          },
          bottomSheet: {
            title: "If you confirm, you won't receive any message",
            body: "Public bodies will be able to write to you only after you have enabled their services, one by one. Until then **you might miss important communications**, such as a deadline or a notice to pay.\n\nTo enable a service, look for it in the Services section and open its page."
          }
        }
      }
    },
    title: "Services",
    contextualHelpTitle: "What you’ll find in Services",
    contextualHelpContent:
      "**Here you’ll find the public bodies on Zelvo and the services they offer you.**  \nThe list shows the national ones. To find local ones, such as your municipality, type the name in the search bar: the search covers all public bodies, national and local.  \n\nSelect a public body to see its services, then open a service to read what it’s for and how to contact whoever runs it.  \n\nOn each service’s page you also decide whether it can contact you in app and send you push notifications. If you turn it off, you’ll no longer receive its messages; you can turn it back on whenever you like.  \n\nWould you rather set one rule for all services? Select the settings icon at the top and go to “Who can contact you?”.",
    "new": "New",
    home: {
      bottomSheet: {
        content: {
          servicesPreferences: {
            value: "Who can contact you?",
            description: "Choose who can contact you"
          },
          settings: {
            value: "Settings",
            description: "Manage your data and preferences"
          }
        }
      },
      featured: {
        services: {
          title: "Featured"
        },
        institutions: {
          title: "Featured Institutions"
        }
      },
      institutions: {
        title: "National"
      },
      searchLink: "Search all available local services"
    },
    institution: {
      failure: {
        title: "There is a temporary problem. Please try again",
        subtitle: "We are retrieving services",
        back: "Back",
        retry: "Retry"
      },
      header: {
        subtitlePlural: "{{count}} available services",
        subtitleSingular: "{{count}} available service"
      }
    },
    search: {
      input: {
        placeholder: "Search for a national or local institution",
        placeholderShort: "Search for an institution",
        cancel: "Cancel",
        clear: "Clear"
      },
      emptyState: {
        invalidQuery: {
          title: "Enter the name of an institution,\nnational or local"
        },
        noResults: {
          title: "No results found",
          subtitle: "Enter the name of an existing national or local institution."
        }
      }
    },
    details: {
      failure: {
        title: "There is a temporary problem. Please try again",
        subtitle: "We are retrieving service details",
        back: "Back",
        retry: "Retry"
      },
      preferences: {
        title: "This service can",
        inbox: "Contact you in app",
        pushNotifications: "Send you push notifications",
        messageReadStatus: "Receive read receipts"
      },
      metadata: {
        title: "Contacts and info",
        website: "Browse Website",
        downloadApp: "Download app",
        support: "Get support",
        phone: "Contact the institution",
        email: "Send email",
        pec: "Send PEC",
        fiscalCode: "Institution's fiscal code",
        address: "Address",
        serviceId: "Service ID"
      },
      tosAndPrivacy: {
        title: "Terms of use and Privacy",
        tosLink: "Terms and conditions",
        privacyLink: "Privacy information"
      }
    }
  }
};
