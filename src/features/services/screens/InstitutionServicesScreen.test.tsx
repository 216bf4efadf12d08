/*
 * Mounts the institution screen with a mocked list row that records every draw, and feeds it pages
 * by dispatching store actions. The recorded values tell whether a new page made old rows draw
 * again. The store and the visible text tell what is left once the route params turn from one
 * institution to another.
 */
import { act, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { openScreen } from "@/../tests/openScreen";
import type { ListItemNav } from "@/design/listItems/ListItemNav";
import { paginatedServicesGet } from "@/features/services/store/listsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { Text } from "@/platform/Text";
import { InstitutionServicesScreen } from "./InstitutionServicesScreen";

/**
 * Jest hoists the mock call above the imports and lets its factory refer to outer variables only
 * if their names begin with "mock", so both names must keep that prefix.
 */
const mockDraws: Array<unknown> = [];
const mockText = Text;
jest.mock("@/design/listItems/ListItemNav", () => ({
  ListItemNav: ({ value }: ComponentProps<typeof ListItemNav>) => {
    mockDraws.push(value);
    const Value = mockText;
    return <Value>{value}</Value>;
  }
}));

/**
 * Offset 20 gives ids A-20 to A-39, so no two pages share a row, and the count of 3000 leaves more
 * to fetch.
 */
const page = (name: string, offset: number, count = 3000) =>
  paginatedServicesGet.success({
    offset,
    limit: 20,
    count,
    services: Array.from({ length: 20 }, (_, index) => ({
      id: `${name}-${offset + index}`,
      name: `${name} ${offset + index}`
    }))
  });

it("draws each service once, and never those of another institution", async () => {
  const { store, navigation } = openScreen(
    { [SERVICES_ROUTES.INSTITUTION_SERVICES]: InstitutionServicesScreen },
    { params: { institutionId: "a", institutionName: "Ente A" } }
  );
  act(() => void store.dispatch(page("A", 0)));
  await screen.findByText("A 0");
  act(() => {
    store.dispatch(paginatedServicesGet.request({ institutionId: "a", offset: 20, limit: 20 }));
  });
  act(() => void store.dispatch(page("A", 20)));
  expect(mockDraws.length).toBeGreaterThan(0);
  // A set drops repeated values, so equal sizes mean that neither the request nor the second page
  // drew a row again.
  expect(new Set(mockDraws).size).toBe(mockDraws.length);

  mockDraws.length = 0;
  // two rows pressed at once: the second changes the screen that the first has opened
  act(() => navigation.setParams({ institutionId: "b", institutionName: "Ente B" }));
  // No page of B has come yet, so a row drawn here could only be one of A's.
  expect(mockDraws).toEqual([]);
  expect(store.getState().features.services.institution.institutionId).toBe("b");
  act(() => void store.dispatch(page("B", 0)));
  await screen.findByText("B 0");
  expect(screen.queryByText("A 0")).toBeNull();
});
