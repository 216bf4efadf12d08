/*
 * Supplies the English text for first-run setup (terms, unlock code, biometrics, notifications)
 * and for entering, confirming and changing an email address. It holds data only: one constant
 * with two top-level branches, onboarding and email, whose nested keys form the path to each
 * string. Both imports are type-only, so they vanish when compiled and the Italian catalogue is
 * used here for its shape, not its words. Wording can change freely, but keys and double-brace
 * slots such as {{email}} or {{pageName}} are a contract with the code that looks them up and
 * fills them.
 */
import type { Translated } from "@/i18n/keys";
import type { onboarding as italian } from "@/i18n/texts/it/onboarding";

/**
 * The annotation ties this key tree to the Italian one, so add, rename or move keys in both. Some
 * sentences are split: infoStart, biometricType and infoEnd read "You can log in to Zelvo with" +
 * "your face or fingerprint" + "instead of the unlock code."; the pieces carry no outer spaces, so
 * spacing must come from where they are joined. Notification samples pair two switches: with
 * reminders off, preview on shows "Comune di Ipazia", preview off "You have a new message". The
 * unlock code rules (000000, 123456, 654321) appear under both errors and policy, so change them
 * together. Help texts use Markdown, while validate uses HTML tags.
 */
export const onboarding: Translated<typeof italian> = {
  onboarding: {
    contextualHelpTitle: "How does the biometric recognition work",
    legacyContextualHelpContent:
      "**With biometric recognition you log in to Zelvo with your face or fingerprint, without entering your unlock code.**  \nTo use it, first set it up in your device’s system settings. If the recognition fails, you can always enter your unlock code.  \n\nYou can turn it on or off in Zelvo at any time: go to the “Profile” section and choose “Security”.",
    contextualHelpContent:
      "**With biometric recognition you log in to Zelvo with your face or fingerprint, without entering your unlock code.**  \nTo use it, first set it up in your device’s system settings. If the recognition fails, you can always enter your unlock code.  \n\nYou can turn it on or off in Zelvo at any time: go to “Settings” and choose “Security”.",
    tos: {
      headerTitle: "Configure Zelvo",
      accept: "Accept and continue",
      error: "We could not load the Privacy Policy and Terms and Conditions",
      alert: {
        title: "Don’t want to accept?",
        message: "To use Zelvo, you must accept the Terms and Conditions."
      }
    },
    unlockCode: {
      reset: "Reset unlock code",
      contextualHelpTitle: "What your unlock code is",
      contextualHelpContent:
        "**Your unlock code protects your data: you need it to open Zelvo and to authorize payments and other operations.**  \nYou choose it the first time you log in to the app. Pick one that is hard to guess and don’t share it with anyone.  \n\nIf you forget it, select “Did you forget the unlock code?” on the screen that asks for it: you will log in again with SPID or CIE and can then choose a new one.  \n\nThe code only works on this device: if you change phone, we will ask you to set another."
    },
    pin: {
      headerTitle: "Configure Zelvo",
      title: "Create an unlock code",
      subTitle: "It's a six-digit code you'll use to login and authorize some in-app operations.",
      pinLabel: "Unlock code",
      pinConfirmationLabel: "Repeat the unlock code",
      errors: {
        invalid: {
          title: "Too easy!",
          description:
            "The code can’t be a single repeated number (e.g. 000000) or six consecutive numbers (e.g. 123456 or 654321).",
          cta: "Choose another code"
        },
        match: "The two codes don’t match. Try again."
      },
      policy: {
        title: "How to choose the code?",
        description:
          "It's a six-digit code you'll use to login and authorize some in-app operations.",
        bulletListTitle: "Choose a code that's hard to guess and doesn't contain::",
        firstItem: "a single repeated number (e.g. 000000)",
        secondItem: "six consecutive numbers (e.g. 123456 or 654321)"
      },
      success: {
        message: "Done!"
      }
    },
    pinConfirmation: {
      title: "Confirm unlock code",
      errors: {
        match: {
          title: "The code you enter is different than the first one",
          cta: "Try again"
        }
      }
    },
    alert: {
      title: "Do you really want to log out?",
      description: "You will have to log in again to use the app"
    },
    exitAlert: {
      title: "Do you want to quit Zelvo?",
      description: "You will have to log in again with SPID or CIE to use the app."
    },
    biometric: {
      headerTitle: "Configure Zelvo",
      available: {
        title: "Enable biometric recognition",
        settings: "You can always change your choice in {{pageName}} > Security",
        body: {
          text: "You can use your face or fingerprint to enter instead of the unlock code. This will let you access the app and authorize operation and payments more easily and safely.",
          infoStart: "You can log in to Zelvo with",
          biometricType: "your face or fingerprint",
          infoEnd: "instead of the unlock code.",
          enrolledText: "Biometric recognition is already set up on your device.",
          notEnrolled: {
            text: "You need to configure this in your device settings.",
            label: "How to",
            step1: {
              label: "Step 1",
              value: "Go to your device settings"
            },
            step2: {
              label: "Step 2",
              value: "Set up face or fingerprint"
            },
            step3: {
              label: "Step 3",
              value: "Enable it in Zelvo under {{pageName}} > Security"
            }
          }
        }
      },
      unavailable: {
        title: "Protect your device",
        subtitle:
          "Zelvo sends you messages that are relevant to you. Make sure that only you can access the app by setting a code or sign to unlock the device.",
        body: {
          label: "How to",
          step1: {
            label: "Step 1",
            value: "Go to your device settings"
          },
          step2: {
            label: "Step 2",
            value: "Set a code or sign to unlock the device"
          }
        }
      }
    },
    shareData: {
      title: "Configure Zelvo"
    },
    thankYouPage: {
      title: "Setup completed!"
    },
    notifications: {
      badge: "New",
      headerTitle: "Configure Zelvo",
      continue: "Continue",
      preview: {
        accessibilityLabelPrefix: "Notification preview:",
        reminderOnPreviewOnTitle: "You have a notice due soon",
        reminderOnPreviewOnMessage: "Log in to pay the notice issued by ACI",
        reminderOffPreviewOnTitle: "Comune di Ipazia",
        reminderOffPreviewOnMessage: "Summer camp registration is now open",
        reminderOnPreviewOffTitle: "You have a notice due tomorrow",
        reminderOnPreviewOffMessage: "Log in to pay for it",
        reminderOffPreviewOffTitle: "You have a new message",
        reminderOffPreviewOffMessage: "Open the app to read the content"
      },
      contextualHelpTitle: "What push notifications are",
      contextualHelpContent:
        "**Push notifications** let you know on your phone when you get a message or a deadline is near."
    },
    infoConsent: {
      headerTitle: "Configure Zelvo",
      title: "Enable push notifications not to miss important messages!",
      subTitle: "To do so, you'll have to edit the preferences in your device settings.",
      openSettings: "Go to Settings",
      continue: "Continue without notifications",
      contextualHelpTitle: "How to enable push notifications",
      contextualHelpContent:
        "Open your device’s **Settings**, choose Zelvo and allow notifications.",
      instructions: {
        title: "Here's how:",
        label: "Step",
        ios: {
          step1: 'Go to "Settings"',
          step2: 'Select "Notifications"',
          step3: 'Enable "Allow Notifications"'
        },
        android: {
          step1: 'Go to "Settings"',
          step2: 'Select "Applications"',
          step3: 'Select "Zelvo"',
          step4: 'Select "Notifications"',
          step5: "Enable notifications"
        }
      }
    }
  },
  email: {
    cduScreens: {
      validateMail: {
        title: "Is this your email?",
        subtitle: "To continue using the app, you must confirm that your email is",
        editButton: "No, change email",
        validateButton: "Yes, confirm",
        header: {
          title: "Confirm your email"
        },
        help: {
          body: "To continue using the app, you must validate your email address."
        }
      },
      emailAlreadyTaken: {
        title: "Edit your email address",
        subtitleStart: "This email address",
        subtitleEnd:
          "seems to be already in use on Zelvo. Please enter a different one to continue using the app.",
        editButton: "Edit email address",
        header: {
          title: "Edit your email"
        },
        help: {
          body: "This email address seems to be already in use on Zelvo. Please enter a different one to continue using the app."
        }
      }
    },
    read: {
      title: "Your email",
      info: "This is where you receive communications from Zelvo, such as payment receipts.",
      alert: "You haven’t confirmed this address yet.",
      help: "You can change your address whenever you like: we will send you an email to confirm it."
    },
    insert: {
      header: "Email address",
      title: "Enter your email",
      subtitle:
        "We will use it to send you communications such as payment receipts or support messages.",
      label: "Email address",
      alert: "Enter a valid email address",
      help: {
        title: "Email",
        content:
          "Enter a **personal** address that only you use: we will send you an email to confirm it."
      },
      alertTitle: "This email address is already in use",
      alertDescription: "This may happen if you share the same email address with a family member",
      alertButton: "Use another email address"
    },
    newinsert: {
      header: "Email address",
      title: "What is your email address?",
      subtitle:
        "We will use it to send you communications such as payment receipts or support messages",
      label: "Personal email address",
      alert: {
        title: "{{email}} is already used, insert another one",
        description1: "email address already in use",
        description2: "Enter an email address different from your current one",
        description3: "Already using this email address",
        invalidemail: "Enter a valid email address",
        modaltitle: "This email address is already in use",
        modaldescription:
          "Each person needs a different address on Zelvo. Enter one that only you use.",
        modalbutton: "Use another email address"
      }
    },
    edit: {
      title: "Edit email",
      subtitle: "Now you use",
      validated: "Email confirmed",
      label: "New email address",
      cta: "Edit email",
      upsert_ok: "Your email has been changed",
      upsert_ko: "Error in update email request, try again"
    },
    validate: {
      title: "Confirm your email address",
      header: "Check your mailbox",
      content1:
        "We have sent an email to <b>{{email}}</b>.<br/>Open it and select the link inside to confirm that the address is yours. If you can’t see it, check your spam folder too.",
      content2:
        "The address <b>{{email}}</b> has not been confirmed yet.<br/>Until you confirm it, we can’t email you communications from Zelvo, such as your payment receipts. If the link you received has expired, request a new email. If the address is wrong, change it.",
      cta: "Send email again",
      sent: "Email sent",
      send_validation_ok:
        "We have sent you an email: follow the instructions to confirm your address.",
      send_validation_ko: "We could not send you the email. Please try again in a few minutes.",
      help: "Didn’t get the email? Check your spam folder, or make sure the address is correct.",
      validation_ok: "You have confirmed your email address",
      validated: "Address confirmed",
      validated_ok: "Done! Your email address is confirmed."
    },
    newvalidate: {
      title: "We have sent you an email",
      subtitle: "To confirm your address, follow the instructions we have sent to",
      link: "Isn't that right?",
      countdowntext: "Request new email in",
      buttonlabelsent: "Email sent",
      buttonlabelsentagain: "Send email again",
      toast: "Done! Check your mailbox."
    },
    newvalidemail: {
      title: "Email validated!",
      subtitle: "You will receive Zelvo's communications at"
    }
  }
};
