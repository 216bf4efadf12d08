/** Asking for help from any screen. */
import { createAction } from "@reduxjs/toolkit";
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

export const zendeskSupportStart = createAction<
  HelpMaterial & {
    readonly startingRoute: string;
    readonly assistanceForPayment: boolean;
    readonly assistanceForCard: boolean;
    readonly assistanceForKesto: boolean;
  }
>("ZENDESK_SUPPORT_START");

export const assistanceToolRemoteConfig = (tool: ToolEnum | undefined): ToolEnum => tool ?? "none";

export const canShowHelpSelector = (state: GlobalState): boolean =>
  zendeskEnabled && assistanceToolRemoteConfig(assistanceToolConfigSelector(state)) === "zendesk";
