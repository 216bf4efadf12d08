import { ComingSoon } from "@/ui/ComingSoon";

export const ServicesHomeScreen = () => <ComingSoon />;
