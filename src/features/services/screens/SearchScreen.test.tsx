/*
 * Opens the search screen on a store that already holds a result and checks that it stays hidden,
 * both before anything is typed and once a new search begins. Only the answer to the new search
 * may show.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { Institution } from "@/features/services/api/types";
import { searchPaginatedInstitutionsGet } from "@/features/services/store/listsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { SearchScreen } from "./SearchScreen";

/**
 * One institution and a count of 1, so the list is complete and has no next page.
 */
const found = (name: string) =>
  searchPaginatedInstitutionsGet.success({
    institutions: [{ id: name, name, fiscal_code: "00000000000" } as Institution],
    offset: 0,
    limit: 15,
    count: 1
  });

it("shows nothing of a search that the end of the session cut off", async () => {
  const { dispatch } = openScreen(
    { [SERVICES_ROUTES.SEARCH]: SearchScreen },
    { earlier: [found("Comune di Borgolago")] }
  );
  expect(screen.queryByText("Comune di Borgolago")).toBeNull();
  fireEvent.changeText(
    screen.getByLabelText(I18n.t("services.search.input.placeholderShort")),
    "acque"
  );
  // Five letters are enough for a search, so the length of the query no longer hides the old
  // result: it must be gone from what the screen reads.
  expect(screen.queryByText("Comune di Borgolago")).toBeNull();
  await dispatch(found("Acque Valsole"));
  expect(screen.getByText("Acque Valsole")).toBeOnTheScreen();
});
