import { configure } from "@testing-library/react-native";

// a screen that loads when first shown takes long to compile on a machine that never did
configure({ asyncUtilTimeout: 10_000 });
