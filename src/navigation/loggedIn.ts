/** Everything that only a citizen who is logged in needs. Nothing but `loadLoggedIn` may import it: it is a script of its own. */
export { featureWorkers, sessionWorkers } from "@/app/startup/featureWorkers";
export { checkDorvanIdentitySaga } from "@/features/dorvan/saga/identityCheck";
export { AuthenticatedStackNavigator } from "./AuthenticatedStack";
