import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { trackRemoteContentInfo } from "@/features/messages/analytics";
import { I18n } from "@/i18n/engine";
import { ComposedBodyFromArray } from "@/ui/ComposedBody";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** The sender may still change what a message says. */
export const RemoteContentBanner = () => {
  const { bottomSheet, present } = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("messageDetails.bottomSheet.title"),
      component: (
        <ComposedBodyFromArray
          textAlign="left"
          body={[
            { text: I18n.t("messageDetails.bottomSheet.bodyPt1"), weight: "Regular" },
            { text: I18n.t("messageDetails.bottomSheet.bodyPt2"), weight: "Semibold" },
            { text: I18n.t("messageDetails.bottomSheet.bodyPt3"), weight: "Regular" },
            { text: I18n.t("messageDetails.bottomSheet.bodyPt4"), weight: "Semibold" },
            { text: I18n.t("messageDetails.bottomSheet.bodyPt5"), weight: "Regular" }
          ]}
        />
      )
    },
    100
  );
  return (
    <>
      <VSpacer size={16} />
      <Banner
        size="big"
        color="neutral"
        pictogramName="message"
        content={[
          I18n.t("messageDetails.banner.content1"),
          I18n.t("messageDetails.banner.content2"),
          I18n.t("messageDetails.banner.content3")
        ].join(" ")}
        action={I18n.t("messageDetails.banner.action")}
        onPress={() => {
          trackRemoteContentInfo();
          present();
        }}
      />
      {bottomSheet}
    </>
  );
};
