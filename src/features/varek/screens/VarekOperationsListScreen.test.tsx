import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { getNetworkError } from "@/core/errors";
import type { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { varekTimelinePageGet } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import type { ScreenList } from "@/navigation/service/screens";
import { RefreshControl } from "@/platform/RefreshControl";
import { VarekOperationsListScreen } from "./VarekOperationsListScreen";

const mockDrawn = jest.fn();
jest.mock("@/design/listItems/ListItemTransaction", () => ({
  ListItemTransaction: ({ isLoading, title }: ComponentProps<typeof ListItemTransaction>) => {
    mockDrawn(isLoading ? "…" : title);
    return null;
  }
}));

const initiativeId = "BIKE";
const page = (pageNo: number, pageSize: number, ...shops: ReadonlyArray<string>) =>
  varekTimelinePageGet.success({
    initiativeId,
    page: pageNo,
    timeline: {
      lastUpdate: new Date(2024, 2, 5),
      operationList: shops.map(businessName => ({
        operationId: businessName,
        operationType: "TRANSACTION",
        operationDate: new Date(2024, 2, 5),
        status: "REWARDED",
        accruedCents: 100,
        businessName
      })),
      pageNo,
      pageSize,
      totalElements: 30,
      totalPages: 3
    }
  });

const open = () => {
  const requests: Array<unknown> = [];
  const store = configureStore({
    reducer: (state, action) => {
      if (varekTimelinePageGet.request.match(action)) {
        requests.push([action.payload.page, action.payload.pageSize]);
      }
      return rootReducer(state, action);
    },
    middleware: () => new Tuple()
  });
  const Stack = createStackNavigator<ScreenList>();
  return {
    requests,
    tell: (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action)),
    show: () =>
      render(
        <Provider store={store}>
          <BottomSheetModalProvider>
            <NavigationContainer>
              <Stack.Navigator>
                <Stack.Screen
                  name={VarekDetailsRoutes.VAREK_DETAILS_TIMELINE}
                  component={VarekOperationsListScreen}
                  initialParams={{ initiativeId }}
                />
              </Stack.Navigator>
            </NavigationContainer>
          </BottomSheetModalProvider>
        </Provider>
      )
  };
};

it("waits for what another screen is loading, and then begins with a page of its own", () => {
  const { requests, tell, show } = open();
  tell(varekTimelinePageGet.request({ initiativeId, page: 0, pageSize: 5 }));
  show();
  expect(requests).toEqual([[0, 5]]);
  tell(page(0, 5, "another screen's"));
  expect(requests).toEqual([
    [0, 5],
    [0, 10]
  ]);
  expect(new Set(mockDrawn.mock.calls.flat())).toEqual(new Set(["…"]));

  tell(page(0, 10, "first", "second"));
  mockDrawn.mockClear();
  tell(varekTimelinePageGet.request({ initiativeId, page: 1, pageSize: 10 }));
  tell(page(1, 10, "third"));
  expect(mockDrawn.mock.calls).toEqual([["third"]]);
});

it("never takes a first page that failed for an empty list, and ends a refresh that failed", () => {
  const { tell, show } = open();
  const failure = varekTimelinePageGet.failure({
    ...getNetworkError(new Error("offline")),
    initiativeId
  });
  show();
  tell(failure);
  screen.getByRole("button", { name: "Riprova" });

  const refreshing = () => screen.UNSAFE_getByType(RefreshControl).props.refreshing;
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh?.());
  expect(refreshing()).toBe(true);
  tell(failure);
  expect(refreshing()).toBe(false);
});
