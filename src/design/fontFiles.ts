/** The cuts of each family. A cut that was never published takes the nearest one. */
import { DMMono_300Light } from "@expo-google-fonts/dm-mono/300Light";
import { DMMono_300Light_Italic } from "@expo-google-fonts/dm-mono/300Light_Italic";
import { DMMono_400Regular } from "@expo-google-fonts/dm-mono/400Regular";
import { DMMono_400Regular_Italic } from "@expo-google-fonts/dm-mono/400Regular_Italic";
import { DMMono_500Medium } from "@expo-google-fonts/dm-mono/500Medium";
import { DMMono_500Medium_Italic } from "@expo-google-fonts/dm-mono/500Medium_Italic";
import { ReadexPro_300Light } from "@expo-google-fonts/readex-pro/300Light";
import { ReadexPro_400Regular } from "@expo-google-fonts/readex-pro/400Regular";
import { ReadexPro_500Medium } from "@expo-google-fonts/readex-pro/500Medium";
import { ReadexPro_600SemiBold } from "@expo-google-fonts/readex-pro/600SemiBold";
import { ReadexPro_700Bold } from "@expo-google-fonts/readex-pro/700Bold";
import { TitilliumWeb_300Light } from "@expo-google-fonts/titillium-web/300Light";
import { TitilliumWeb_300Light_Italic } from "@expo-google-fonts/titillium-web/300Light_Italic";
import { TitilliumWeb_400Regular } from "@expo-google-fonts/titillium-web/400Regular";
import { TitilliumWeb_400Regular_Italic } from "@expo-google-fonts/titillium-web/400Regular_Italic";
import { TitilliumWeb_600SemiBold } from "@expo-google-fonts/titillium-web/600SemiBold";
import { TitilliumWeb_600SemiBold_Italic } from "@expo-google-fonts/titillium-web/600SemiBold_Italic";
import { TitilliumWeb_700Bold } from "@expo-google-fonts/titillium-web/700Bold";
import { TitilliumWeb_700Bold_Italic } from "@expo-google-fonts/titillium-web/700Bold_Italic";
import type { ZelvoFontFamily, ZelvoFontWeight } from "./fonts";

/** upright, italic */
type Cuts = Readonly<Record<ZelvoFontWeight, readonly [upright: number, italic: number]>>;

export const fontFiles: Readonly<Record<ZelvoFontFamily, Cuts>> = {
  TitilliumSansPro: {
    Light: [TitilliumWeb_300Light, TitilliumWeb_300Light_Italic],
    Regular: [TitilliumWeb_400Regular, TitilliumWeb_400Regular_Italic],
    Medium: [TitilliumWeb_600SemiBold, TitilliumWeb_600SemiBold_Italic],
    Semibold: [TitilliumWeb_600SemiBold, TitilliumWeb_600SemiBold_Italic],
    Bold: [TitilliumWeb_700Bold, TitilliumWeb_700Bold_Italic]
  },
  ReadexPro: {
    Light: [ReadexPro_300Light, ReadexPro_300Light],
    Regular: [ReadexPro_400Regular, ReadexPro_400Regular],
    Medium: [ReadexPro_500Medium, ReadexPro_500Medium],
    Semibold: [ReadexPro_600SemiBold, ReadexPro_600SemiBold],
    Bold: [ReadexPro_700Bold, ReadexPro_700Bold]
  },
  DMMono: {
    Light: [DMMono_300Light, DMMono_300Light_Italic],
    Regular: [DMMono_400Regular, DMMono_400Regular_Italic],
    Medium: [DMMono_500Medium, DMMono_500Medium_Italic],
    Semibold: [DMMono_500Medium, DMMono_500Medium_Italic],
    Bold: [DMMono_500Medium, DMMono_500Medium_Italic]
  }
};
