import { TranslationsUtils } from "#/core/labels/TranslationsUtils";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { getLocale } from "#/i18n/locale";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { TOLConnectionControllerService } from "./TOLConnectionControllerService";

describe("the online store's required data", () => {
  const backend = useDevBackend();
  const requiredData = TOLConnectionControllerService.getInstance();
  const loadThrice = () => Promise.allSettled([1, 2, 3].map(() => requiredData.loadAllRequiredData()));

  it("are loaded once for all that wait, and again after a failure", async () => {
    await OriginalStorageModel.AppLanguage.saveIntoStorage({ actualLanguage: "ca" });
    backend.failNext("GET /labels/vl_ES.json", { status: 500 });

    expect((await loadThrice()).map(({ status }) => status)).toEqual(["rejected", "rejected", "rejected"]);
    expect(requiredData.isAllDataLoaded()).toBe(false);

    expect((await loadThrice()).map(({ status }) => status)).toEqual(["fulfilled", "fulfilled", "fulfilled"]);
    expect(requiredData.isAllDataLoaded()).toBe(true);
    expect(backend.callsTo("GET /labels/vl_ES.json")).toHaveLength(2);
    expect(getLocale()).toBe("ca");
    expect(AppStore.getState().TolMasterDataReducer.plindoMasterdata).toHaveProperty("params");
  });

  it("hold the store's labels in the language chosen last", async () => {
    const labels = TranslationsUtils.getInstance();
    const title = () => labels.getTranslationFromKey("header.groups.title");
    expect(title()).toBe("Per a cada\nmoment");
    await labels.setTranslation("es");
    expect(title()).toBe("Para cada\nmomento");

    backend.failNext("GET /labels/vl_ES.json", { status: 500 });
    await expect(labels.setTranslation("vl")).rejects.toBeDefined();
    expect(title()).toBe("Para cada\nmomento");
    expect(labels.getTranslationFromKey("header.groups")).toBe("");
    expect(labels.getTranslationFromKey("no.such.label")).toBe("");
  });
});
