import { StoreUserRequest } from "./StoreUserRequest";
import { TolServiceBase } from "./TolServiceBase";

export const TaskTolGetUser = TolServiceBase(StoreUserRequest);
