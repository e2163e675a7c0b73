import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";

/** Answers true the first time only. A record that cannot be read counts as seen, so no tour comes up twice. */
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
