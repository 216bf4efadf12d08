import { act } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { ServicePublic } from "@/api/backend/services";
import { applicationChangeState } from "@/app/store/applicationActions";
import { getNetworkError } from "@/core/errors";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { loadServiceDetail, loadServicePreference } from "@/features/services/store/detailsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { changeSettings } from "@/platform/simulated/phone";
import { ServiceDetailsScreen } from "./ServiceDetailsScreen";

it("switches that couldn't be read are asked for when the network is back, and told of once", async () => {
  changeSettings({ isOnline: false });
  const { dispatch, count } = openScreen(
    { [SERVICES_ROUTES.SERVICE_DETAIL]: ServiceDetailsScreen },
    { params: { serviceId: "s" } }
  );
  const failure = loadServicePreference.failure({ ...getNetworkError(new Error("")), id: "s" });
  const service = { service_id: "s", service_name: "TARI", organization_name: "Comune" };
  await dispatch(
    applicationChangeState("active"),
    loadServiceDetail.success(service as ServicePublic)
  );
  await dispatch(failure);
  expect([count(loadServicePreference.request), shownToasts.get().length]).toEqual([1, 1]);

  ZelvoToast.hideAll();
  await act(async () => changeSettings({ isOnline: true }));
  await dispatch(failure);
  expect([count(loadServicePreference.request), shownToasts.get().length]).toEqual([2, 0]);
});
