import { SortOrdersRequest } from "./SortOrdersRequest";
import { TolServiceBase } from "./TolServiceBase";

export const TaskTolGetCatalogOrderTypes = TolServiceBase(SortOrdersRequest);
