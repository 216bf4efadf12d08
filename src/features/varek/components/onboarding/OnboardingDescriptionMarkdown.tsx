/*
 * Shows grey bars in place of a Markdown text until that text has loaded and had time to take its
 * height. Loading goes through two steps: the Markdown reports its end, then a timer removes the
 * bars and tells the parent. An empty description mounts neither bars nor Markdown, so the parent
 * is not called.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { VStack } from "@/design/Stack";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";

/** The page takes its height shortly after it has loaded. */
const SETTLING_MS = 300;

/**
 * Thirty groups of three bars make 90 bars, 1890 points high even without the gaps.
 */
const groups = Array.from({ length: 30 }, (_, index) => index);

export const OnboardingDescriptionMarkdownSkeleton = () => (
  <VStack space={8}>
    {groups.map(group => (
      <VStack key={group} space={8}>
        <Skeleton width="100%" height={21} />
        <Skeleton width="100%" height={21} />
        <Skeleton width="90%" height={21} />
      </VStack>
    ))}
  </VStack>
);

export const OnboardingDescriptionMarkdown = ({
  description,
  onLoadEnd
}: {
  description: string;
  onLoadEnd: () => void;
}) => {
  const [isLoaded, setIsLoaded] = useState(false);
  const [isSettled, setIsSettled] = useState(false);
  // As an effect event it calls the latest onLoadEnd without being a dependency, so a parent that
  // passes a new function on each render does not restart the timer.
  const settle = useEffectEvent(() => {
    setIsSettled(true);
    onLoadEnd();
  });
  useEffect(() => {
    // isLoaded never returns to false, so a repeated load event starts no second timer.
    const timer = isLoaded ? setTimeout(() => settle(), SETTLING_MS) : undefined;
    // Unmounting during the delay cancels the call to the parent. Clearing undefined does nothing.
    return () => clearTimeout(timer);
  }, [isLoaded]);
  return (
    <View style={ZelvoStyles.flex}>
      {description !== "" && (
        <>
          {!isSettled && <OnboardingDescriptionMarkdownSkeleton />}
          <LegacyMarkdown onLoadEnd={() => setIsLoaded(true)}>{description}</LegacyMarkdown>
        </>
      )}
    </View>
  );
};
