import { ComingSoon } from "@/ui/ComingSoon";

export const WalletHomeScreen = () => <ComingSoon />;
