// Expo puts a fetch of its own in place, which never answers under Jest.
process.env.EXPO_PUBLIC_USE_RN_FETCH = "1";
