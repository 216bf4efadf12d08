/** Finds the shops of the youth card. */
import { failed } from "@/core/errors";
import { PublishedProductCategoriesWithNewDiscountsCount } from "@/features/bonus/api/merchants";
import type { BackendDodMerchants } from "@/features/bonus/api/merchantsClient";
import {
  dodCategories,
  dodOfflineMerchants,
  dodOnlineMerchants,
  dodSelectedMerchant
} from "@/features/bonus/store/merchantsActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

const reason = ({ status }: { readonly status: number }) => `Response in status ${status}`;

export function* dodCategoriesSaga(
  session: Session,
  client: BackendDodMerchants,
  action: ReturnType<typeof dodCategories.request>
) {
  const failure = failed(dodCategories.failure);
  yield* request(session, () => client.getPublishedCategories({ count_new_discounts: true }), {
    answers: {
      200: found =>
        PublishedProductCategoriesWithNewDiscountsCount.is(found)
          ? dodCategories.success(found.items)
          : failure(
              new Error(
                "Expected a ProductCategoryWithNewDiscountsCount but received PublishedProductCategories"
              )
            )
    },
    failure,
    reason,
    repeat: action
  });
}

export function* dodOnlineMerchantsSaga(
  session: Session,
  client: BackendDodMerchants,
  action: ReturnType<typeof dodOnlineMerchants.request>
) {
  yield* request(session, () => client.getOnlineMerchants({ body: action.payload }), {
    answers: { 200: ({ items }) => dodOnlineMerchants.success(items) },
    failure: failed(dodOnlineMerchants.failure),
    reason,
    repeat: action
  });
}

export function* dodOfflineMerchantsSaga(
  session: Session,
  client: BackendDodMerchants,
  action: ReturnType<typeof dodOfflineMerchants.request>
) {
  yield* request(session, () => client.getOfflineMerchants({ body: action.payload }), {
    answers: { 200: ({ items }) => dodOfflineMerchants.success(items) },
    failure: failed(dodOfflineMerchants.failure),
    reason,
    repeat: action
  });
}

export function* dodMerchantDetail(
  session: Session,
  client: BackendDodMerchants,
  action: ReturnType<typeof dodSelectedMerchant.request>
) {
  yield* request(session, () => client.getMerchant({ merchantId: action.payload }), {
    answers: { 200: dodSelectedMerchant.success },
    failure: failed(dodSelectedMerchant.failure),
    reason,
    repeat: action
  });
}
