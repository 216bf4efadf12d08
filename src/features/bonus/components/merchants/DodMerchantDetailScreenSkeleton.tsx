import { Skeleton } from "@/design/Skeleton";
import { ContentWrapper, VStack } from "@/design/Stack";

export const DodMerchantDetailScreenSkeleton = () => (
  <ContentWrapper>
    <VStack space={16}>
      <Skeleton width="100%" height={210} radius={12} />
      <Skeleton width="100%" height={28} radius={8} />
      <Skeleton width="50%" height={28} radius={8} />
      <Skeleton width={100} height={16} radius={8} />
      <Skeleton width="100%" height={170} radius={8} />
      <Skeleton width="100%" height={170} radius={8} />
    </VStack>
  </ContentWrapper>
);
