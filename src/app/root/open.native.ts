import { registerRootComponent } from "expo";
import { Root } from "./Root";

export const openApp = () => registerRootComponent(Root);
