const OWN_MEMBERS = ["length", "name", "prototype", "displayName", "$$typeof", "render", "type"];

/** What a navigator reads from a screen must be found on its wrapper too. */
export const staticMembers = (component: object): object =>
  Object.fromEntries(Object.entries(component).filter(([member]) => !OWN_MEMBERS.includes(member)));
