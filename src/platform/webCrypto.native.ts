/** Gives phones the standard `crypto`; to be imported before anything that uses it. */
import { install } from "react-native-quick-crypto";

install();
