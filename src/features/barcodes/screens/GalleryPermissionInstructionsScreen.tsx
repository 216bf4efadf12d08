import { Fragment } from "react";
import { Divider } from "@/design/Divider";
import { GradientScrollView } from "@/design/GradientScrollView";
import type { ZelvoIcon } from "@/design/Icon";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

const steps: Readonly<
  Record<"android" | "ios", ReadonlyArray<readonly [PlainTextKey, ZelvoIcon]>>
> = {
  android: [
    ["permissionRequest.gallery.steps.android.1", "systemSettingsAndroid"],
    ["permissionRequest.gallery.steps.android.2", "systemAppsAndroid"],
    ["permissionRequest.gallery.steps.android.3", "productZelvoAppBlueBg"],
    ["permissionRequest.gallery.steps.android.4", "systemPermissionsAndroid"],
    ["permissionRequest.gallery.steps.android.5", "systemToggleInstructions"]
  ],
  ios: [
    ["permissionRequest.gallery.steps.ios.1", "systemSettingsiOS"],
    ["permissionRequest.gallery.steps.ios.2", "productZelvoAppBlueBg"],
    ["permissionRequest.gallery.steps.ios.3", "systemPhotosiOS"]
  ]
};

export const GalleryPermissionInstructionsScreen = () => {
  const { goBack } = useZelvoNavigation();
  useHeaderSecondLevel({ title: "" });
  const label = I18n.t("permissionRequest.gallery.cta");
  return (
    <GradientScrollView
      primaryActionProps={{
        label,
        accessibilityLabel: label,
        onPress: () => {
          void links.openAppSettings();
          goBack();
        }
      }}
    >
      <H3 accessibilityRole="header">{I18n.t("permissionRequest.gallery.title")}</H3>
      <VSpacer size={8} />
      <Body>{I18n.t("permissionRequest.gallery.subtitle")}</Body>
      <VSpacer size={8} />
      <ListItemHeader label={I18n.t("permissionRequest.gallery.caption")} />
      {steps[os.name].map(([text, icon], index) => (
        <Fragment key={text}>
          {index > 0 && <Divider />}
          <ListItemInfo
            icon={icon}
            label={I18n.t("permissionRequest.gallery.step", { step: index + 1 })}
            value={I18n.t(text)}
          />
        </Fragment>
      ))}
    </GradientScrollView>
  );
};
