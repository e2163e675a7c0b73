import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** A text of the search, or several. */
export type SearcherAttribute = { attribute: string; values: string[] };

/** Asks for the search's texts, which are the same for everybody. */
class TaskGetPlaceholder extends CancellableGenericRequest<SearcherAttribute[]> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_GET_PLACEHOLDERS(), "");
  }
}

export const configurationDatasource = { getPlaceholders: () => new TaskGetPlaceholder().executeAsPromise() };

export const configurationRepository = {
  getPlaceholders: (sources = { configurationDatasource }) => sources.configurationDatasource.getPlaceholders(),
};
