/** A new unlock code, typed twice. */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { FlatList, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { defaultPin } from "@/app/config";
import { ButtonLink } from "@/design/Button";
import { ZelvoStyles } from "@/design/constants";
import { useReadFrom } from "@/design/headers/parts";
import { NumberPad } from "@/design/NumberPad";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { trackPinError, trackPinScreen } from "@/features/onboarding/analytics";
import { useOnboardingAbortAlert } from "@/features/onboarding/components/abortAlert";
import { useCreatePin } from "@/features/onboarding/hooks/useCreatePin";
import { useFlow } from "@/features/onboarding/hooks/useFlow";
import { useStepHeader } from "@/features/onboarding/hooks/useStepHeader";
import { isValidPinNumber } from "@/features/onboarding/pin";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { os } from "@/platform/os";
import { PIN_LENGTH_SIX } from "@/session/pin";
import { BulletList } from "@/ui/BulletList";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { PinCarouselItem, type PinCarouselItemProps } from "./PinCarouselItem";

const LOW_SCREEN = 780;
/** below it every key shows only with narrow gaps */
const SMALL_SCREEN = 640;

export const usePinPolicyBottomSheet = () => {
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("onboarding.pin.policy.title"),
    component: (
      <>
        <Body>{I18n.t("onboarding.pin.policy.description")}</Body>
        <VSpacer size={16} />
        <BulletList
          spacing={16}
          title={I18n.t("onboarding.pin.policy.bulletListTitle")}
          list={[
            { id: "repeated", value: I18n.t("onboarding.pin.policy.firstItem") },
            { id: "ordered", value: I18n.t("onboarding.pin.policy.secondItem") }
          ]}
        />
      </>
    )
  });
  return { present, bottomSheet };
};

type Step = "creation" | "confirmation";
const pages: ReadonlyArray<Step> = ["creation", "confirmation"];

export const PinCreation = ({ isOnboarding = false }: { isOnboarding?: boolean }) => {
  const navigation = useZelvoNavigation();
  const flow = useFlow(isOnboarding);
  const { showAlert } = useOnboardingAbortAlert();
  const { handleSubmit } = useCreatePin({ isOnboarding });
  const policy = usePinPolicyBottomSheet();
  const [step, setStep] = useState<Step>("creation");
  const [values, setValues] = useState({ creation: "", confirmation: "" });
  const carousel = useRef<FlatList<PinCarouselItemProps>>(null);
  const screen = useRef<ScrollView>(null);
  const titles = { creation: useRef<View>(null), confirmation: useRef<View>(null) };
  useReadFrom(titles[step], step);

  const setValue = (page: Step, value: string) =>
    setValues(current => ({ ...current, [page]: value }));
  /** Keys may be pressed faster than the screen is drawn. */
  const type = (change: (typed: string) => string) =>
    setValues(current => ({ ...current, [step]: change(current[step]) }));
  /** the page that comes begins empty; the accepted code stays with its own page */
  const goTo = (next: Step) => {
    setValue(next, "");
    setStep(next);
    carousel.current?.scrollToIndex({ index: pages.indexOf(next) });
    // on a small phone the last digits lie far below the title
    screen.current?.scrollTo({ y: 0 });
  };

  const onBack = () => {
    if (step === "confirmation") {
      goTo("creation");
    } else if (isOnboarding) {
      showAlert();
    } else {
      navigation.goBack();
    }
  };
  useOnFirstRender(() => trackPinScreen(flow));
  useStepHeader({
    back: onBack,
    faqCategories: ["onboarding_pin"],
    contextualHelpMarkdown: {
      title: "onboarding.unlockCode.contextualHelpTitle",
      body: "onboarding.unlockCode.contextualHelpContent"
    }
  });

  const onCreated = (code: string): boolean => {
    if (isValidPinNumber(code)) {
      goTo("confirmation");
      return true;
    }
    trackPinError("creation", flow);
    alert.show(
      I18n.t("onboarding.pin.errors.invalid.title"),
      I18n.t("onboarding.pin.errors.invalid.description"),
      [{ text: I18n.t("onboarding.pin.errors.invalid.cta") }]
    );
    return false;
  };
  const onConfirmed = (code: string): boolean => {
    if (code === values.creation) {
      // a code that wasn't kept can be typed again
      void handleSubmit(code).then(isKept => isKept || setValue("confirmation", ""));
      return true;
    }
    trackPinError("confirm", flow);
    alert.show(I18n.t("onboarding.pinConfirmation.errors.match.title"), "", [
      {
        text: I18n.t("onboarding.pinConfirmation.errors.match.cta"),
        onPress: () => goTo("creation")
      }
    ]);
    return false;
  };

  const page = (name: Step) => ({
    value: values[name],
    maxLength: PIN_LENGTH_SIX,
    titleRef: titles[name],
    isShown: step === name,
    onValueChange: (value: string) => setValue(name, value),
    testID: `pin-${name}`
  });
  const data: ReadonlyArray<PinCarouselItemProps> = [
    {
      ...page("creation"),
      title: I18n.t("onboarding.pin.title"),
      description: I18n.t("onboarding.pin.subTitle"),
      handleOnValidate: onCreated
    },
    {
      ...page("confirmation"),
      title: I18n.t("onboarding.pinConfirmation.title"),
      handleOnValidate: onConfirmed
    }
  ];
  const { width, height } = useWindowDimensions();
  // a phone may be unfolded between the two codes
  const keepPage = useEffectEvent((pageWidth: number) =>
    carousel.current?.scrollToOffset({ offset: pages.indexOf(step) * pageWidth, animated: false })
  );
  useEffect(() => keepPage(width), [width]);
  const isSmall = height < SMALL_SCREEN;
  const hasPictogram = height >= (os.isAndroid ? LOW_SCREEN : SMALL_SCREEN);
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView ref={screen} contentContainerStyle={[styles.content, !isSmall && styles.airy]}>
        {hasPictogram && (
          <View style={styles.centred}>
            <Pictogram name="key" size={64} />
            <VSpacer size={8} />
          </View>
        )}
        <FlatList
          ref={carousel}
          horizontal
          data={data}
          keyExtractor={({ title }) => title}
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
          renderItem={({ item }) => <PinCarouselItem {...item} />}
          style={styles.carousel}
        />
        <VSpacer size={isSmall ? 16 : 32} />
        <NumberPad
          variant="light"
          deleteAccessibilityLabel={I18n.t("global.buttons.delete")}
          onNumberPress={digit =>
            type(typed => (typed.length < PIN_LENGTH_SIX ? `${typed}${digit}` : typed))
          }
          onDeletePress={() => type(typed => typed.slice(0, -1))}
        />
        <VSpacer size={isSmall ? 12 : 24} />
        <View style={styles.centred}>
          <ButtonLink label={I18n.t("onboarding.pin.policy.title")} onPress={policy.present} />
          {defaultPin && (
            <ButtonLink label={defaultPin} onPress={() => setValue(step, defaultPin ?? "")} />
          )}
        </View>
      </ScrollView>
      {policy.bottomSheet}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
  airy: { paddingVertical: 16 },
  carousel: { flexGrow: 0 },
  centred: { alignSelf: "center", alignItems: "center" }
});
