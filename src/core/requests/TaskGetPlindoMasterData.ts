import type { PlindoMasterData } from "#/core/model/PlindoMasterData";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { get } from "./call";
import { memberCall } from "./memberCall";

/** The online store's configuration file. */
export const TaskGetPlindoMasterData = memberCall(() => get<PlindoMasterData>(ApiUrls.URL_PLINDO_MASTERDATA), {
  token: false,
});
