import { RefreshControl as PlatformRefreshControl, type RefreshControlProps } from "react-native";

/** An iPhone in the dark theme would draw a white one, and the app is light there too. */
export const RefreshControl = (props: RefreshControlProps) => (
  <PlatformRefreshControl tintColor="gray" {...props} />
);
