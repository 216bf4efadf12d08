/*
 * Holds the English texts for bonuses and discount cards: the list and request screens, then one
 * subtree per initiative with its activation, detail and error states. The texts sit under a
 * single bonus key, so the module that merges the English texts can spread this object at the top
 * level without colliding with the others by accident. The Italian object is imported as a type
 * only, so it fixes the structure at compile time and adds nothing at run time. Texts are static;
 * values in double braces, plural forms and Markdown are left for the calling side to resolve.
 */
import type { Translated } from "@/i18n/keys";
import type { bonus as italian } from "@/i18n/texts/it/bonus";

/**
 * The zero, one and other keys are plural forms picked by a count: in
 * merchantsList.filter.cta.confirm, 0 gives "Apply filters" without a number, while 3 gives "Apply
 * filters (3)". The otp minutes and seconds have only one and other, and their placeholders are
 * minutes and seconds, not count. termsAndConditionFooter puts placeholders inside Markdown link
 * targets, so they must be filled in before the Markdown is rendered. misc.conjunction keeps a
 * space on both sides, so 2020 and 2021 joined with it read "2020 and 2021". Under
 * partiallySuccess, each failure reason has its own full sentence taking failedYears, separate
 * from successfulYears.
 */
export const bonus: Translated<typeof italian> = {
  bonus: {
    request: "Request the bonus",
    requestLabel: "Bonuses and discounts",
    requestTitle: "Bonus request",
    validity_interval: "Valid from {{from}} to {{to}}",
    active: "Active",
    failed: "Failed",
    redeemed: "Redeemed",
    termsAndConditionFooter:
      "By selecting “{{ctaText}}” you confirm that you have read the [guide]({{regulationLink}}) and the [privacy policy]({{tosUrl}}).",
    accessibility: {
      sectionCardLabel: "Update bonus and discounts",
      sectionCardHint: "Update the list of active bonuses"
    },
    state: {
      completed: {
        caption: "concluded",
        description: "This initiative has ended and can no longer be requested"
      }
    },
    bonusVacanze: {
      multipleBonus: "You have more than one bonus",
      usableAmount: "Usable amount",
      taxBenefit: "Tax deduction",
      request: "Request Bonus Vacanze",
      code: "Code",
      uniqueCode: "Unique code",
      requestedAt: "Requested on",
      consumedAt: "Used on",
      advice: "By continuing, you confirm that you have read the ",
      status: "Status",
      name: "Bonus Vacanze",
      validity: "Validity",
      amount: "Amount",
      applicant: "Applicant",
      bonusClaim: "How to use the bonus",
      shareMessage: "Here is the Bonus Vacanze code",
      saveScreenShotOk: "Image saved in your device gallery",
      savedOn: "Saved on",
      eligibility: {
        loading: "We’re checking whether you meet the requirements",
        activateBonus: {
          headerTitle: "Bonus activation",
          title: "You can activate the bonus!",
          description:
            "You meet the requirements to receive it. Check the details below before you continue.",
          activateCTA: "Activate the bonus",
          discrepancies: {
            attention: "Attention",
            text: "Some details don’t match the ones we have. Check them before you activate the bonus."
          }
        }
      },
      activation: {
        loading: "We’re activating your bonus",
        timeout: {
          title: "The activation is taking longer than expected. We’ll let you know with a message."
        }
      }
    },
    bonusList: {
      title: "Add bonus or discount",
      contentTitle: "Choose a bonus or discount",
      contextualHelp: {
        title: "How to add a bonus or discount",
        body: "Choose the bonus or discount card that interests you from the list: you’ll read what it’s for, who can request it and how. Once it’s active, you’ll find it in the Wallet section. If you see “upcoming” next to its name, update Zelvo to request it."
      }
    },
    bonusInformation: {
      contextualHelp: {
        title: "Before you request the bonus",
        body: "Here you can read what the bonus is for, who can request it and which rules apply. If you meet the requirements, use the button at the bottom to request it."
      }
    },
    tos: {
      title: "Information on the processing of personal data",
      content: "Here you’ll find which personal data the bonus needs, who processes it and why."
    },
    bpd: {
      title: "Bonus BPD",
      description: "A public initiative that you can activate in the app.",
      name: "Bonus BPD",
      cta: {
        activeBonus: "Activate the bonus"
      }
    },
    dod: {
      name: "Deviv Orovuro Zurezirav",
      departmentName: "Rarozazazazi dad ov odadodavu zuvorozuz i da devideva dazedi zidaziduri",
      generic: {
        linkError: "The site can't be reached at the moment. Please, try again later."
      },
      accessibility: {
        code: "Card code"
      },
      merchantsList: {
        news: "new",
        online: "Online",
        places: "Stores",
        navigationTitle: "Benefits",
        screenTitle: "Discover opportunities",
        merchantsAll: "All partners",
        tabs: {
          perInitiative: "By category",
          perMerchant: "By partner"
        },
        cta: {
          filter: "Filter"
        },
        categoriesList: {
          title: "Categories",
          bottomSheet: {
            cta: "How are categories ordered by?",
            title: "How are the categories ordered?",
            content:
              "The categories are ordered by how often they’re used. To work out the order, we analyze the aggregate data of everyone who uses the Deviv Orovuro Zurezirav and has given consent: it doesn’t depend on your profile."
          }
        },
        filter: {
          title: "Filter operators",
          searchTitle: "Find by name",
          inputPlaceholder: "Partner’s name",
          addressTitle: "Find by address",
          addressPlaceholder: "Enter an address",
          sliderLabel: "Maximum distance",
          sliderUnit: "km",
          orderTitle: "Order by",
          categories: "Categories",
          cta: {
            cancel: "Remove",
            confirm: {
              zero: "Apply filters",
              one: "Apply filters ({{count}})",
              other: "Apply filters ({{count}})"
            }
          },
          order: {
            byDistance: "Distance",
            byName: "Name"
          }
        }
      },
      merchantDetail: {
        title: {
          deals: "Opportunities",
          description: "Description",
          contactInfo: "Addresses"
        },
        cta: {
          website: "Go to partner's website"
        },
        categories: {
          counting: "{{count}} categories",
          cultureAndEntertainment: "Culture and entertainment",
          health: "Health and wellness",
          learning: "Education and learning",
          sport: "Sport",
          home: "Home",
          telco: "Telephony and internet",
          finance: "Banking and financial services",
          travel: "Travels and transportation",
          mobility: "Sustainable transport",
          job: "Jobs and internships"
        },
        information: {
          address: "Indirizzo",
          allNational: "Tutti i punti vendita sul territorio nazionale"
        },
        discount: {
          description: "Descrizione",
          conditions: "Condizioni",
          validity: "Validità",
          secondaryCta: "Vai all'opportunità",
          title: "Ecco il codice sconto!",
          expired: "Codice sconto scaduto!",
          copyButton: "Copia codice sconto",
          renewButton: "Get a new code",
          failure: {
            notFound: "There are no discount codes left for this opportunity at the moment.",
            refused: "You can’t get this code. Open your card to check whether it’s still active."
          },
          cta: {
            api: "Attiva codice sconto",
            static: "Vai al codice sconto",
            bucket: "Vai al codice sconto",
            landingpage: "Vai all'opportunità"
          }
        }
      },
      cta: {
        activeBonus: "Activate Deviv Orovuro Zurezirav",
        back: "Not now",
        deactivateBonus: "Deactivate Deviv Orovuro Zurezirav",
        goToDetail: "Use the card"
      },
      detail: {
        ownership: "Who can use this Card?",
        cta: {
          buyers: "Discover DOD opportunities.",
          discover: "Discover the benefits",
          otp: "Generate a discount code",
          eyca: {
            copy: "Copy EYCA's card number",
            pending: "Activation in progress",
            bottomSheet: "Check the EYCA website",
            showEycaDiscounts: "Discover EYCA opportunities."
          }
        },
        information: {
          active: "Your card is active until {{date}}",
          warning: "Attention!",
          revoked: "Attention! This card has been revoked cause {{reason}}",
          expired: "Attention! This card expired on {{date}}"
        },
        status: {
          title: "Deviv Orovuro Zurezirav",
          eyca: "EYCA card",
          eycaCircuit: "EYCA circuit",
          eycaNumber: "Card number",
          eycaPending: "We're linking your Deviv Orovuro Zurezirav to a EYCA Number.",
          eycaError: "We had some issues with EYCA's systems.",
          eycaBottomSheetTitle: "What is EYCA?",
          eycaDescription:
            "Until you turn 31, your Deviv Orovuro Zurezirav belongs to the **European Youth Card (EYCA)** circuit.\n\nYou can use it at the circuit’s partners in all the European countries that take part.",
          badge: {
            active: "Active",
            revoked: "Revoked",
            expired: "Expired"
          },
          date: {
            valid_until: "Available until {{date}}",
            activated: "Activated on",
            expired: "Expired on",
            revoked: "Revoked on"
          },
          expiration: {
            dod: "DOD Expiration",
            eyca: "EYCA Expiration"
          }
        }
      },
      activation: {
        eyca: {
          loading: {
            caption: "We're processing your request",
            subCaption: "Please wait."
          },
          error: {
            title: "The EYCA service is not available at the moment.",
            body: "We apologize for the issue.\nWe invite you to retry again later."
          }
        },
        loading: {
          caption: "We're activating your Deviv Orovuro Zurezirav",
          subCaption: "Please wait..."
        },
        error: {
          title: "The Deviv Orovuro Zurezirav service is not available at the moment.",
          body: "Sorry, please try again later."
        },
        ineligible: {
          title:
            "We are sorry. You do not have the required characteristics to activate the Deviv Orovuro Zurezirav.",
          body: "The Deviv Orovuro Zurezirav is available only to Italian and European citizens residing in Italy, aged 18 to 35."
        },
        timeout: {
          title: "We're processing your request.",
          body: "You will receive a message in the app when your Deviv Orovuro Zurezirav is active."
        },
        alreadyActive: {
          title: "Your Deviv Orovuro Zurezirav is already active!",
          body: "You can find Deviv Orovuro Zurezirav in the Wallet section."
        },
        pending: {
          title: "Your Deviv Orovuro Zurezirav's activation is in progress.",
          body: "You will receive a message when it has been activated."
        },
        success: {
          title: "Congratulation!",
          body: "Your Deviv Orovuro Zurezirav is active"
        },
        deactivate: {
          toast: "The request to deactivate the card has been successfully executed",
          expired: "Delete Deviv Orovuro Zurezirav",
          alert: {
            title: "Deactivate card",
            message:
              "Do you really want to deactivate your Deviv Orovuro Zurezirav? If you confirm, you will no longer be able to access the opportunities and the card will disappear from your Wallet."
          }
        }
      },
      otp: {
        error: "We couldn’t generate the code. Please try again.",
        code: {
          title: "Your discount code",
          validUntil: "The code expires in",
          minutes: {
            one: "{{minutes}} minute",
            other: "{{minutes}} minutes"
          },
          seconds: {
            one: "{{seconds}} second",
            other: "{{seconds}} seconds"
          }
        }
      }
    },
    cdc: {
      title: "Ruruz edeva vodidiz",
      serviceCta: {
        activable: "Request your card",
        pending: "Request sent",
        none: "There is no other year for which you can request the card",
        error: {
          status: "The necessary information could not be retrieved. Please, try again."
        }
      },
      serviceEntryPoint: {
        notAvailable: "The service is not available at this time. Try later."
      },
      bonusRequest: {
        bonusRequested: {
          loading: {
            title: "We are sending your request...",
            subtitle:
              "We remind you that only the requests for when your residency was in Italy are valid. Please wait."
          },
          requestCompleted: {
            title: "Your request was sent!",
            body: "You will receive a message on Zelvo when the rankings are final.",
            cta: "I got it!"
          },
          partiallySuccess: {
            title: "Here is the result of your requests",
            body: {
              success: "The request for {{successfulYears}} was successful.",
              fail: {
                residenceAbroad:
                  "The request for {{failedYears}} could not be sent because you are not a resident of Italy.",
                notEligible:
                  "The request for {{failedYears}} could not be sent because you cannot apply for Ruruz edeva Vodidiz for the selected year.",
                alreadyRegistered:
                  "The request for {{failedYears}} could not be sent because you have already submitted a request for that year.",
                initiativeFinished:
                  "The request for {{failedYears}} could not be sent because the request period is over."
              }
            }
          },
          ko: {
            requirementsError: {
              title:
                "Unfortunately you don't have the requirements to apply for Ruruz edeva Vodidiz.",
              body: "Ruruz edeva Vodidiz is only available for citizens residing in Italy."
            },
            wrongFormat: {
              title: "Ruruz edeva Vodidiz is not available at the moment.",
              body: "We apologize for the inconvenience.\nPlease try again later."
            },
            genericError: {
              title: "There was an error with your request",
              body: "We apologize for the inconvenience.\nPlease try again later."
            }
          }
        },
        selectResidence: {
          header: "Residency",
          info: "Ruruz edeva Vodidiz is only available for citizens residing in Italy. Please, select your residency for each year.",
          items: {
            residesInItaly: "Italy",
            residesAbroad: "Abroad"
          }
        },
        selectYear: {
          header: "Select for what years you want to request the Ruruz edeva Vodidiz",
          body: "For each selected year, your ISEE needs to be below € 15,000 and your residency must be in Italy."
        },
        misc: {
          conjunction: " and "
        }
      }
    }
  }
};
