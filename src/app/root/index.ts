import "@/platform/language";
import "@/platform/webCrypto";
import { openApp } from "./open";

void openApp();
