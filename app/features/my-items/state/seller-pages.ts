import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { select, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import { endPage } from '#/core/page-workers';
import type { Id, ListQuery } from '#/core/records';
import { listQuery } from '#/core/services/list-query';
import { sellerCall } from '#/core/session/own-call';
import { pageSize } from './seller-list-rules';

interface SellerPages<Item> {
  service: (sellerId: Id, query: ListQuery) => Promise<ApiResponse<Item[]>>;
  /** The offset of the page that was asked for last. */
  offset: (state: StoreState) => number;
  loaded: (items: Item[]) => AnyAction;
  failed: (errorMessage?: string) => AnyAction;
  added: (items: Item[]) => AnyAction;
  ended: () => AnyAction;
  nextFailed: () => AnyAction;
}

/** The workers that load the pages of a seller's list. */
export function sellerPages<Item>({ service, offset, loaded, failed, ...next }: SellerPages<Item>) {
  const page = (skip: number) =>
    sellerCall((sellerId) =>
      service(sellerId, listQuery({ order: 'modifiedOn DESC', limit: pageSize, skip })),
    );
  return {
    *first(): Workflow {
      yield* endPage(yield* page(0), { loaded, failed });
    },
    *next(): Workflow {
      const skip = yield* select(offset);
      // The first page is still on its way.
      if (skip === 0) return;
      const answer = yield* page(skip);
      yield* endPage(answer, { loaded: next.added, ended: next.ended, failed: next.nextFailed });
    },
  };
}
