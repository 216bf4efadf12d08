/** Asking for help from any screen. */
import type { ToolEnum } from "@/api/content/backendStatus";
import { zendeskEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { assistanceToolConfigSelector } from "@/features/support/store/assistanceTools";
import type { PlainTextKey } from "@/i18n/keys";

/** What a screen has to say of itself. */
export interface HelpMaterial {
  readonly faqCategories?: ReadonlyArray<string>;
  readonly contextualHelp?: { readonly title: string; readonly body: unknown };
  readonly contextualHelpMarkdown?: {
    readonly title: PlainTextKey;
    readonly body: PlainTextKey;
  };
}

export const assistanceToolRemoteConfig = (tool: ToolEnum | undefined): ToolEnum => tool ?? "none";

export const canShowHelp = (tool: ToolEnum): boolean => zendeskEnabled && tool === "zendesk";

export const canShowHelpSelector = (state: GlobalState): boolean =>
  canShowHelp(assistanceToolRemoteConfig(assistanceToolConfigSelector(state)));
