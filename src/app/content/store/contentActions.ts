import type { Municipality } from "@/api/content/client";
import type { ContextualHelp } from "@/api/content/contextualHelp";
import type { SpidIdps } from "@/api/content/idps";
import { asyncAction } from "@/core/actions";

export const contentMunicipalityLoad = asyncAction("CONTENT_MUNICIPALITY_LOAD")<
  /** the municipality's cadastral code */
  string,
  { readonly codiceCatastale: string; readonly data: Municipality },
  { readonly codiceCatastale: string; readonly error: Error }
>();

export const loadContextualHelpData = asyncAction("LOAD_CONTEXTUAL_HELP_TEXT_DATA")<
  void,
  ContextualHelp,
  Error
>();

export const loadIdps = asyncAction("LOAD_IDPS")<void, SpidIdps, Error>();
