import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { watchScreen } from "#/core/navigation/watchScreen";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLatestRequest } from "#/ui/layout/useLoad";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { ProductPageUpdate } from "../model/ProductPageUpdate";

/** What a grid of products shows. */
export interface ProductPages extends ProductListAnswer {
  /** The first page is on its way. */
  isLoading: boolean;
  /** The list was pulled down. */
  isRefreshing: boolean;
  isLoadingMore: boolean;
  /** There is nothing to show, as the first page could not be loaded. */
  hasFailed: boolean;
}

const EMPTY: ProductPages = {
  products: [],
  totalCount: 0,
  hasMore: false,
  filters: [],
  isLoading: true,
  isRefreshing: false,
  isLoadingMore: false,
  hasFailed: false,
};

/**
 * Shows a dialog when a request of the list fails, unless a newer one was made, or another screen is in front by then.
 */
export function useFailureDialog() {
  const latest = useLatestRequest();
  useEffect(() => () => void latest.ask(), [latest]);
  return {
    forget: () => void latest.ask(),
    async tell(question: Promise<unknown>) {
      const isLatest = latest.ask();
      const isStillInFront = watchScreen();
      try {
        await question;
      } catch (failure) {
        if (isLatest() && isStillInFront()) DialogUtils.showGeneralConnectionErrorModal(failure);
      }
    },
  };
}

/**
 * The products of a list, page by page: the first page has to be asked for with `loadFirst`, each further one with
 * `loadNext`. A new `key` empties the list at once. The functions stay the same as long as the list is shown, so that
 * new pages do not draw its cards again.
 */
export function useProductPages(
  findPage: (offset: number) => Promise<ProductListAnswer>,
  key = "",
  firstPage?: ProductListAnswer,
) {
  const [held, setHeld] = useState({ key, ...EMPTY, ...(firstPage && { ...firstPage, isLoading: false }) });
  const newest = useRef(held);
  const wanted = useRef({ key, findPage });
  const nextPage = useRef<Promise<ProductPageUpdate>>(undefined);
  const latest = useLatestRequest();

  useLayoutEffect(() => {
    wanted.current = { key, findPage };
  });

  function show(change: Partial<ProductPages>) {
    newest.current = { ...newest.current, ...change };
    setHeld(newest.current);
  }

  /** Facets come with some pages only. */
  const contentOf = ({ totalCount, hasMore, filters }: ProductListAnswer) => ({
    totalCount,
    hasMore,
    filters: filters?.length ? filters : newest.current.filters,
    hasFailed: false,
  });

  /** Loads the first page. The old products stay until it comes. Rejects with the failure. */
  async function loadFirst({ isPulled = false, find }: { isPulled?: boolean; find?: typeof findPage } = {}) {
    const findFirst = find ?? wanted.current.findPage;
    const isLatest = latest.ask();
    nextPage.current = undefined;
    if (newest.current.key !== wanted.current.key) newest.current = { ...EMPTY, key: wanted.current.key };
    const isEmpty = !newest.current.products.length;
    // Until the answer comes, a pulled list still says that it has failed, as it would look like one without products.
    const hasFailed = isPulled && newest.current.hasFailed;
    show({ isLoading: isEmpty && !isPulled, isRefreshing: isPulled, isLoadingMore: false, hasFailed });
    try {
      const page = await findFirst(0);
      if (isLatest()) show({ ...contentOf(page), products: page.products, isLoading: false, isRefreshing: false });
      return page;
    } catch (failure) {
      if (isLatest()) show({ isLoading: false, isRefreshing: false, hasFailed: isEmpty });
      throw failure;
    }
  }

  async function findNext(): Promise<ProductPageUpdate> {
    const before = newest.current.products;
    show({ isLoadingMore: true });
    const page = await wanted.current.findPage(before.length);
    if (newest.current.products !== before) throw new Error("The list has changed meanwhile");
    const products = [...before, ...page.products];
    show({ ...contentOf(page), products });
    return { results: products, hasMore: page.hasMore };
  }

  /** Loads the next page and gives the whole list. Callers who come while a page is on its way get that one. */
  function loadNext() {
    const asked = nextPage.current ?? findNext();
    nextPage.current = asked;
    const end = () => {
      if (nextPage.current !== asked) return;
      nextPage.current = undefined;
      show({ isLoadingMore: false });
    };
    asked.then(end, end);
    return asked;
  }

  const isOutdated = held.key !== key;
  return {
    pages: isOutdated ? { ...EMPTY, hasMore: held.hasMore } : held,
    /** What the list holds now, between two renders. */
    current: () => newest.current as ProductPages,
    /** Empties the list, which shows that it loads. */
    clear: () => show(EMPTY),
    setIsLoading: (isLoading: boolean) => show({ isLoading, hasFailed: false }),
    loadFirst,
    loadNext,
  };
}
