/*
 * Shows the classic labelled text field in its variants, then login fields and a card number
 * field. Most samples are built by spreading small shared prop objects and overriding what
 * differs. Only the card number is controlled: its text goes into state, and the state drives both
 * the field and the brand logo on the next render.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { CreditCardDetector, INITIAL_CARD_FORM_STATE } from "@/features/paymentManager/cardForm";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { H2, LabelSmall } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

/**
 * The const assertion keeps values such as "done" as literal types; as plain strings they would be
 * too wide for the keyboard props of React Native.
 */
const plain = { returnKeyType: "done", autoCapitalize: "none", keyboardType: "default" } as const;
/**
 * Masks the typed text and also suppresses the context menu with its copy and paste entries.
 */
const secret = { secureTextEntry: true, contextMenuHidden: true } as const;
/**
 * Builds on secret and limits the input to 6 characters. It sets no keyboard type; the error
 * sample adds "number-pad" itself.
 */
const pin = { ...secret, maxLength: 6, returnKeyType: "done" } as const;

/**
 * Shared by the first six fields, so a lookup by this testID finds several elements.
 */
const named = {
  accessibilityLabel: "Accessibility text of the TextField",
  testID: "TextFieldDefault"
};
const pinLabel = "Accessibility label for PIN code text field";
/**
 * The border colour is a prop of its own, so it is bundled with isValid to keep the state and its
 * colour together.
 */
const invalid = { isValid: false, overrideBorderColor: ZelvoColors.red };

/**
 * Calls a hook, so render it as an element and don't call it as a function.
 */
const Heading = ({ title }: { title: string }) => (
  <H2 role="heading" weight="Semibold" color={useGroundColors()("bluegrey")} style={styles.heading}>
    {title}
  </H2>
);

/**
 * Holds the state of the card field. The other fields get no value from here and keep their own
 * text.
 */
const LegacyTextFields = () => {
  const [card, setCard] = useState(INITIAL_CARD_FORM_STATE);
  // Worked out from the number on each render, so the logo can't drift from the typed text and
  // needs no state of its own.
  const brand = CreditCardDetector.validate(card.pan);
  const onGround = useGroundColors();
  return (
    <>
      <VStack space={24}>
        <LabelledItem {...named} label="Default text field" inputProps={plain} />
        <LabelledItem
          {...named}
          label="Default text field with placeholder"
          inputProps={{ ...plain, placeholder: "Placeholder value" }}
        />
        <LabelledItem
          {...named}
          label="Text field with description"
          description="Description under the text field"
          inputProps={plain}
        />
        <LabelledItem
          {...named}
          label="Text field disabled"
          inputProps={{ ...plain, disabled: true }}
        />
        <LabelledItem
          {...named}
          isValid
          overrideBorderColor={ZelvoColors.green}
          label="Text field valid"
          inputProps={plain}
        />
        <LabelledItem {...named} {...invalid} label="Text field invalid" inputProps={plain} />
        <LabelledItem
          label="Text field with icon"
          icon="email"
          inputProps={{ ...plain, keyboardType: "email-address" }}
        />
        <LabelledItem
          label="Insert password"
          accessibilityLabel="Accessibility label for password text field"
          testID="PasswordField"
          inputProps={secret}
        />
        <LabelledItem
          label="Insert PIN code"
          accessibilityLabel={pinLabel}
          testID="PinField"
          inputProps={pin}
        />
        <View>
          <LabelledItem
            {...invalid}
            label="Insert PIN code (error)"
            accessibilityLabel={pinLabel}
            testID="PinFieldWarning"
            icon="notice"
            iconColor="red"
            iconPosition="right"
            inputProps={{ ...pin, keyboardType: "number-pad" }}
          />
          <View aria-hidden style={styles.error}>
            <LabelSmall weight="Regular" color="red">
              {"With two lines, this custom description breaks everything ¯\\_(ツ)_/¯"}
            </LabelSmall>
          </View>
        </View>
      </VStack>
      <Heading title="Authentication" />
      <VStack space={16}>
        <LabelledItem
          label="Username"
          icon="profile"
          inputProps={{ placeholder: "Username", returnKeyType: "done" }}
        />
        <LabelledItem
          label="Password"
          icon="locked"
          inputProps={{ placeholder: "Password", returnKeyType: "done", secureTextEntry: true }}
        />
      </VStack>
      <Heading title="Payments" />
      <LabelledItem
        label="Card number"
        testID="pan"
        icon={
          <LogoPaymentWithFallback
            brand={brand.iconForm}
            fallbackIconColor={onGround("bluegrey")}
          />
        }
        inputMaskProps={{
          mask: "9999 9999 9999 9999 999",
          includeRawValueInChangeText: true,
          value: card.pan ?? "",
          placeholder: "0000 0000 0000 0000",
          keyboardType: "numeric",
          returnKeyType: "done",
          // Strips the spaces of the mask before storing: "4000 1234" becomes "40001234". An
          // emptied field is stored as undefined, and value turns that back into an empty string
          // so that the input stays controlled. The spread keeps the other fields of the card
          // form. The mask has 4 × 4 + 3 = 19 places for digits.
          onChangeText: text => setCard({ ...card, pan: text.replaceAll(" ", "") || undefined })
        }}
      />
    </>
  );
};

/**
 * The fields are a component of their own, so typing a card number re-renders them and not this
 * wrapper.
 */
export const DSLegacyTextFields = () => (
  <DesignSystemScreen>
    <LegacyTextFields />
  </DesignSystemScreen>
);

/**
 * The error text is positioned absolutely, so it adds no height to the stack and hangs 25 below
 * the field. As it is anchored at the bottom, a second line would push it upwards, towards the
 * field.
 */
const styles = StyleSheet.create({
  heading: { marginTop: 48, marginBottom: 12 },
  error: { position: "absolute", bottom: -25, left: 2 }
});
