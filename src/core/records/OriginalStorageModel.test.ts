import * as plainStore from "#/platform/plainStore";
import * as secureStore from "#/platform/secureStore";
import { fixAsyncSecure } from "./fixAsyncSecure";
import { OriginalStorageModel } from "./OriginalStorageModel";

const { AppLanguage, ChangeEcoTicketShowed, ChequesGuardados, copilot, IHaveAlreadyProducts, UserLogin } =
  OriginalStorageModel;

beforeEach(async () => {
  for (const store of [plainStore, secureStore]) {
    for (const key of await store.getAllKeys()) await store.removeItem(key);
  }
});

it("gives the default of a record that is not stored, in the form that reading it back would have", async () => {
  const { loginDate, tokenDateExpires, userLogged } = await UserLogin.loadFromStorage();
  expect([loginDate, userLogged]).toEqual([expect.stringMatching(/^\d{4}-.*Z$/), false]);
  expect(tokenDateExpires).toBe(loginDate);
  expect(await ChangeEcoTicketShowed.loadFromStorage()).toStrictEqual({ showCount: 0 });

  await secureStore.setItem("ChequesGuardados", "");
  expect(await ChequesGuardados.loadFromStorage()).toEqual({ cheques: [] });
});

it("merges saved fields into the stored record, not into the default", async () => {
  await copilot.saveIntoStorage({ nextGiftVoucher: true });
  expect(await copilot.loadFromStorage()).toEqual({ nextGiftVoucher: true });
  await copilot.saveIntoStorage({ myShoppingMenu: true });
  expect(await copilot.loadFromStorage()).toEqual({ nextGiftVoucher: true, myShoppingMenu: true });

  await IHaveAlreadyProducts.saveIntoStorage({ data: { a: { 1: 1 }, b: { 2: 2 } } });
  await IHaveAlreadyProducts.saveIntoStorage({ data: { a: { 1: 1 } } });
  expect(await IHaveAlreadyProducts.loadFromStorage()).toEqual({ data: { a: { 1: 1 } } });
});

it("loses no field when several saves run at once", async () => {
  AppLanguage.removeFromStorage();
  AppLanguage.saveIntoStorage({ actualLanguage: "ca" });
  AppLanguage.saveIntoStorage({ vl: { order: "Ordre" } });
  expect(await AppLanguage.loadFromStorage()).toEqual({ actualLanguage: "ca", vl: { order: "Ordre" } });
});

it("neither reads nor overwrites a damaged record until it is removed", async () => {
  await secureStore.setItem("copilot", "{");
  await expect(copilot.loadFromStorage()).rejects.toThrow();
  await expect(copilot.saveIntoStorage({ nextGiftVoucher: true })).rejects.toThrow();
  expect(await secureStore.getItem("copilot")).toBe("{");
  await copilot.removeFromStorage();
  await copilot.saveIntoStorage({ nextGiftVoucher: true });
  expect(await copilot.loadFromStorage()).toEqual({ nextGiftVoucher: true });
});

it("resets every record and leaves other items", async () => {
  await secureStore.setItem("USER_CARD_ID_DATA_KEY", "card");
  await copilot.saveIntoStorage({ nextGiftVoucher: true });
  await OriginalStorageModel.removeAllItems();
  expect(await OriginalStorageModel.getAllSavedItemsKeys()).toHaveLength(31);
  expect(await secureStore.getItem("USER_CARD_ID_DATA_KEY")).toBe("card");
  expect(await copilot.loadFromStorage()).toEqual({ nextGiftVoucher: false, myShoppingMenu: false });
});

it("moves records from the plain store into the secure one, except those that belong in the plain one", async () => {
  await plainStore.setItem("areNotificationPermissionCalled", "1");
  await plainStore.setItem("UserLogin", '{"login":"12345678Z"}');
  await fixAsyncSecure();
  expect(await plainStore.getAllKeys()).toEqual(["areNotificationPermissionCalled"]);
  expect(await UserLogin.loadFromStorage()).toEqual({ login: "12345678Z" });
});
