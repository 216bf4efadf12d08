import { getRandomBytes, randomUUID } from "expo-crypto";
import type { RandomService } from "@/platform/types";

export const random: RandomService = { bytes: getRandomBytes, uuid: randomUUID };
