/** The stack library would load all of the web library for it, and does without it on phones. */
export const InteractionManager = undefined;
