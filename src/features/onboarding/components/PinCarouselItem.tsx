import type { Ref } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { CodeInput } from "@/design/CodeInput";
import { ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { Body, H4 } from "@/design/Text";

export interface PinCarouselItemProps {
  title: string;
  description?: string;
  value: string;
  maxLength: number;
  handleOnValidate: (code: string) => boolean;
  onValueChange: (value: string) => void;
  titleRef?: Ref<View>;
  /** the page beside it is out of sight, for a screen reader too */
  isShown?: boolean;
  testID?: string;
}

export const PinCarouselItem = ({
  title,
  description,
  value,
  maxLength,
  handleOnValidate,
  onValueChange,
  titleRef,
  isShown = true,
  testID
}: PinCarouselItemProps) => (
  <View style={[styles.page, { width: useWindowDimensions().width }]} aria-hidden={!isShown}>
    <View ref={titleRef} accessible role="heading">
      <H4 style={styles.text}>{title}</H4>
    </View>
    {description && <Body style={styles.text}>{description}</Body>}
    <VSpacer size={32} />
    <CodeInput
      value={value}
      length={maxLength}
      variant="dark"
      onValidate={handleOnValidate}
      onValueChange={onValueChange}
      testID={testID}
    />
  </View>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    minHeight: 128,
    gap: 4,
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  text: { textAlign: "center" }
});
