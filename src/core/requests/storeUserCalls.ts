import { SortOrdersRequest } from "./SortOrdersRequest";
import { StoreUserRequest } from "./StoreUserRequest";
import { TolServiceBase } from "./TolServiceBase";

export const TaskTolGetUser = TolServiceBase(StoreUserRequest);

export const TaskTolGetCatalogOrderTypes = TolServiceBase(SortOrdersRequest);
