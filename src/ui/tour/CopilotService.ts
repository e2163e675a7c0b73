import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";

/** True the first time only. If the record cannot be read the tour counts as seen, so that none comes twice. */
async function isFirstTime(tour: "nextGiftVoucher" | "myShoppingMenu") {
  const record = OriginalStorageModel.copilot;
  const seen = await record.loadFromStorage().then(
    (tours) => tours[tour] === true,
    () => true,
  );
  if (!seen) record.saveIntoStorage({ [tour]: true }).catch(() => {});
  return !seen;
}

/** Tells whether a guided tour runs now. Each runs once. */
const copilotService = {
  needShowMyNextGiftCopilot: () => isFirstTime("nextGiftVoucher"),
  needShowMyShoppingsMenuCopilot: () => isFirstTime("myShoppingMenu"),
};

export const CopilotService = { ...copilotService, getInstance: () => copilotService };
