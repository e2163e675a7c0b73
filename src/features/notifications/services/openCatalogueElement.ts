import type { Id } from "#/core/model/Id";
import { openCategory, openGroup, openProduct } from "#/features/catalogue/services/openCatalogue";

type Ways = { category?: Parameters<typeof openCategory>[1]; group: Parameters<typeof openGroup>[1] };

/** What opens the product, category or group that a notification is about; nothing for other notifications. */
export function findCatalogueAction(type: string | undefined, element: Id | null | undefined, ways: Ways) {
  if (element === undefined || element === null) return undefined;
  switch (type) {
    case "tolproduct":
      return () => openProduct(element);
    case "tolcategory":
      return () => openCategory(element, ways.category);
    case "tolgroup":
      return () => openGroup(element, ways.group);
  }
}
