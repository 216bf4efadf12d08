import type { Zendesk } from "@/api/content/zendesk";
import { asyncAction } from "@/core/actions";

export const getZendeskConfig = asyncAction("ZENDESK_CONFIG")<void, Zendesk, Error>();
