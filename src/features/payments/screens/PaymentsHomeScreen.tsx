import { ComingSoon } from "@/ui/ComingSoon";

export const PaymentsHomeScreen = () => <ComingSoon />;
