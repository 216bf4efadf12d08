import { Divider } from "@/design/Divider";
import { ContentWrapper } from "@/design/Stack";

export const MerchantSeparator = () => (
  <ContentWrapper>
    <Divider />
  </ContentWrapper>
);
