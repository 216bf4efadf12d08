import { RefreshControl as PlatformRefreshControl, type RefreshControlProps } from "react-native";

/** On an iPhone in the dark theme the spinner would be white, and the app is light there, too. */
export const RefreshControl = (props: RefreshControlProps) => (
  <PlatformRefreshControl tintColor="gray" {...props} />
);
