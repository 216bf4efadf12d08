import type { Translated } from "../../keys";
import type { bonus as italian } from "../it/bonus";

export const bonus: Translated<typeof italian> = {
  bonus: {
    request: "⟦bonus.request⟧",
    requestLabel: "Bonuses and discounts",
    requestTitle: "⟦bonus.requestTitle⟧",
    validity_interval: "⟦bonus.validity_interval {{from}} {{to}}⟧",
    active: "⟦bonus.active⟧",
    failed: "⟦bonus.failed⟧",
    redeemed: "⟦bonus.redeemed⟧",
    termsAndConditionFooter:
      "⟦bonus.termsAndConditionFooter {{ctaText}} {{regulationLink}} {{tosUrl}}⟧",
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
      multipleBonus: "⟦bonus.bonusVacanze.multipleBonus⟧",
      usableAmount: "⟦bonus.bonusVacanze.usableAmount⟧",
      taxBenefit: "⟦bonus.bonusVacanze.taxBenefit⟧",
      request: "⟦bonus.bonusVacanze.request⟧",
      code: "⟦bonus.bonusVacanze.code⟧",
      uniqueCode: "⟦bonus.bonusVacanze.uniqueCode⟧",
      requestedAt: "⟦bonus.bonusVacanze.requestedAt⟧",
      consumedAt: "⟦bonus.bonusVacanze.consumedAt⟧",
      advice: "⟦bonus.bonusVacanze.advice⟧",
      status: "⟦bonus.bonusVacanze.status⟧",
      name: "⟦bonus.bonusVacanze.name⟧",
      validity: "⟦bonus.bonusVacanze.validity⟧",
      amount: "⟦bonus.bonusVacanze.amount⟧",
      applicant: "⟦bonus.bonusVacanze.applicant⟧",
      bonusClaim: "⟦bonus.bonusVacanze.bonusClaim⟧",
      shareMessage: "⟦bonus.bonusVacanze.shareMessage⟧",
      saveScreenShotOk: "⟦bonus.bonusVacanze.saveScreenShotOk⟧",
      savedOn: "⟦bonus.bonusVacanze.savedOn⟧",
      eligibility: {
        loading: "⟦bonus.bonusVacanze.eligibility.loading⟧",
        activateBonus: {
          headerTitle: "⟦bonus.bonusVacanze.eligibility.activateBonus.headerTitle⟧",
          title: "⟦bonus.bonusVacanze.eligibility.activateBonus.title⟧",
          description: "⟦bonus.bonusVacanze.eligibility.activateBonus.description⟧",
          activateCTA: "⟦bonus.bonusVacanze.eligibility.activateBonus.activateCTA⟧",
          discrepancies: {
            attention: "⟦bonus.bonusVacanze.eligibility.activateBonus.discrepancies.attention⟧",
            text: "⟦bonus.bonusVacanze.eligibility.activateBonus.discrepancies.text⟧"
          }
        }
      },
      activation: {
        loading: "⟦bonus.bonusVacanze.activation.loading⟧",
        timeout: {
          title: "⟦bonus.bonusVacanze.activation.timeout.title⟧"
        }
      }
    },
    bonusList: {
      title: "Add bonus or discount",
      contentTitle: "⟦bonus.bonusList.contentTitle⟧",
      contextualHelp: {
        title: "⟦bonus.bonusList.contextualHelp.title⟧",
        body: "⟦bonus.bonusList.contextualHelp.body⟧"
      }
    },
    bonusInformation: {
      contextualHelp: {
        title: "⟦bonus.bonusInformation.contextualHelp.title⟧",
        body: "⟦bonus.bonusInformation.contextualHelp.body⟧"
      }
    },
    tos: {
      title: "Information on the processing of personal data",
      content: "⟦bonus.tos.content⟧"
    },
    bpd: {
      title: "⟦bonus.bpd.title⟧",
      description: "⟦bonus.bpd.description⟧",
      name: "⟦bonus.bpd.name⟧",
      cta: {
        activeBonus: "⟦bonus.bpd.cta.activeBonus⟧"
      }
    },
    dod: {
      name: "Deviv Orovuro Zurezirav",
      departmentName: "Rarozazazazi dad ov odadodavu zuvorozuz i da devideva dazedi zidaziduri",
      generic: {
        linkError: "The site can't be reached at the moment. Please, try again later."
      },
      accessibility: {
        code: "⟦bonus.dod.accessibility.code⟧"
      },
      merchantsList: {
        news: "new",
        online: "⟦bonus.dod.merchantsList.online⟧",
        places: "⟦bonus.dod.merchantsList.places⟧",
        navigationTitle: "Benefits",
        screenTitle: "Discover opportunities",
        merchantsAll: "All partners",
        tabs: {
          perInitiative: "By category",
          perMerchant: "By partner"
        },
        cta: {
          filter: "⟦bonus.dod.merchantsList.cta.filter⟧"
        },
        categoriesList: {
          title: "⟦bonus.dod.merchantsList.categoriesList.title⟧",
          bottomSheet: {
            cta: "How are categories ordered by?",
            title: "⟦bonus.dod.merchantsList.categoriesList.bottomSheet.title⟧",
            content: "⟦bonus.dod.merchantsList.categoriesList.bottomSheet.content⟧"
          }
        },
        filter: {
          title: "Filter operators",
          searchTitle: "Find by name",
          inputPlaceholder: "⟦bonus.dod.merchantsList.filter.inputPlaceholder⟧",
          addressTitle: "⟦bonus.dod.merchantsList.filter.addressTitle⟧",
          addressPlaceholder: "⟦bonus.dod.merchantsList.filter.addressPlaceholder⟧",
          sliderLabel: "⟦bonus.dod.merchantsList.filter.sliderLabel⟧",
          sliderUnit: "⟦bonus.dod.merchantsList.filter.sliderUnit⟧",
          orderTitle: "⟦bonus.dod.merchantsList.filter.orderTitle⟧",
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
            byDistance: "⟦bonus.dod.merchantsList.filter.order.byDistance⟧",
            byName: "⟦bonus.dod.merchantsList.filter.order.byName⟧"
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
          counting: "⟦bonus.dod.merchantDetail.categories.counting {{count}}⟧",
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
          address: "⟦bonus.dod.merchantDetail.information.address⟧",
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
          otp: "⟦bonus.dod.detail.cta.otp⟧",
          eyca: {
            copy: "Copy EYCA's card number",
            pending: "⟦bonus.dod.detail.cta.eyca.pending⟧",
            bottomSheet: "Check the EYCA website",
            showEycaDiscounts: "Discover EYCA opportunities."
          }
        },
        information: {
          active: "⟦bonus.dod.detail.information.active {{date}}⟧",
          warning: "⟦bonus.dod.detail.information.warning⟧",
          revoked: "Attention! This card has been revoked cause {{reason}}",
          expired: "Attention! This card expired on {{date}}"
        },
        status: {
          title: "Deviv Orovuro Zurezirav",
          eyca: "EYCA card",
          eycaCircuit: "⟦bonus.dod.detail.status.eycaCircuit⟧",
          eycaNumber: "Card number",
          eycaPending: "We're linking your Deviv Orovuro Zurezirav to a EYCA Number.",
          eycaError: "We had some issues with EYCA's systems.",
          eycaBottomSheetTitle: "What is EYCA?",
          eycaDescription: "⟦bonus.dod.detail.status.eycaDescription⟧",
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
            eyca: "⟦bonus.dod.detail.status.expiration.eyca⟧"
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
          body: "⟦bonus.dod.activation.timeout.body⟧"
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
        error: "⟦bonus.dod.otp.error⟧",
        code: {
          title: "⟦bonus.dod.otp.code.title⟧",
          validUntil: "⟦bonus.dod.otp.code.validUntil⟧",
          minutes: {
            one: "⟦bonus.dod.otp.code.minutes.one {{minutes}}⟧",
            other: "⟦bonus.dod.otp.code.minutes.other {{minutes}}⟧"
          },
          seconds: {
            one: "⟦bonus.dod.otp.code.seconds.one {{seconds}}⟧",
            other: "⟦bonus.dod.otp.code.seconds.other {{seconds}}⟧"
          }
        }
      }
    },
    cdc: {
      title: "Ruruz edeva vodidiz",
      serviceCta: {
        activable: "Request your card",
        pending: "Request sent",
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
