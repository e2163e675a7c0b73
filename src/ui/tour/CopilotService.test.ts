import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { CopilotService } from "./CopilotService";

it("offers each tour once, and none while the records cannot be read", async () => {
  const { copilot } = OriginalStorageModel;
  jest.spyOn(copilot, "loadFromStorage").mockRejectedValueOnce(new Error("locked"));
  expect(await CopilotService.needShowMyNextGiftCopilot()).toBe(false);
  expect(await CopilotService.needShowMyNextGiftCopilot()).toBe(true);
  expect(await CopilotService.needShowMyShoppingsMenuCopilot()).toBe(true);
  expect(await CopilotService.needShowMyNextGiftCopilot()).toBe(false);
  expect(await CopilotService.needShowMyShoppingsMenuCopilot()).toBe(false);
});
