import * as E from "fp-ts/Either";
import { View } from "react-native";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback, taskLinking } from "@/navigation/links/openLink";
import { deriveCustomHandledLink, textToCopy } from "@/navigation/links/urls";
import { Markdown, type MarkdownProps } from "@/ui/markdown/Markdown";

/** Web pages are opened by the markdown itself. */
const handleLink = (link: string) => {
  const handled = deriveCustomHandledLink(link);
  if (E.isLeft(handled)) {
    return;
  }
  if (handled.right.schema === "copy") {
    clipboardSetStringWithFeedback(textToCopy(handled.right));
    return;
  }
  void taskLinking(handled.right.url)().then(result => {
    if (E.isLeft(result)) {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  });
};

/** Markdown whose links can also copy a text, call, or write to someone. */
export const MarkdownHandleCustomLink = (props: MarkdownProps) => (
  // alone, it would take room from what stands beside it
  <View>
    <Markdown {...props} loadingLines={4} onLinkClicked={handleLink} />
  </View>
);
