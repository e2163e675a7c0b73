import { get } from "#/core/requests/call";
import { plainCall } from "#/core/requests/plainCall";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** A text of the search, or several. */
export type SearcherAttribute = { attribute: string; values: string[] };

/** Asks for the search's texts, which are the same for everybody. */
const TaskGetPlaceholder = plainCall(() => get<SearcherAttribute[]>(ApiUrls.URL_GET_PLACEHOLDERS()));

export const configurationDatasource = { getPlaceholders: () => new TaskGetPlaceholder().executeAsPromise() };

export const configurationRepository = {
  getPlaceholders: (sources = { configurationDatasource }) => sources.configurationDatasource.getPlaceholders(),
};
