/*
 * Sets a section title above a column of cards, with a space of 24 between one child and the next.
 */
import type { PropsWithChildren } from "react";
import { VStack } from "@/design/Stack";
import { DesignSystemSection } from "@/features/designSystem/components/sections";

interface CardSectionProps {
  title: string;
}

export const CardSection = ({ title, children }: PropsWithChildren<CardSectionProps>) => (
  <DesignSystemSection title={title}>
    <VStack space={24}>{children}</VStack>
  </DesignSystemSection>
);
