/*
 * Checks that sharing a PDF downloads it, hands it to the share sheet and removes it again, also
 * when sharing fails or the screen changes meanwhile. The platform modules are mocked, so no real
 * file is involved.
 */
import { routeInFront } from "#/core/navigation/navigationRef";
import { downloadFile, removeFile } from "#/platform/files";
import { shareFile } from "#/platform/share";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { sharePdf } from "./sharePdf";

jest.mock("#/core/navigation/navigationRef", () => ({ routeInFront: jest.fn() }));
// The download resolves to the name it was given, so the calls below reveal the name chosen.
jest.mock("#/platform/files", () => ({ downloadFile: jest.fn(async (_, name) => name), removeFile: jest.fn() }));
jest.mock("#/platform/share", () => ({ shareFile: jest.fn(async () => {}) }));

const showDialog = jest.spyOn(DialogUtils, "showDialog").mockReturnValue();

it("shares a receipt under a name without the member's pass, and leaves nothing on the device", async () => {
  // The slash inside the query must not be taken for the start of the file's name.
  await sharePdf("https://receipts.example/files/Ticket-55.PDF?pass=secret/1#page");
  expect(shareFile).toHaveBeenCalledWith("Ticket-55.PDF");
  expect(removeFile).toHaveBeenCalledWith("Ticket-55.PDF");
});

it("reports a failing share sheet, but not a failed download", async () => {
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error("offline"));
  await sharePdf("https://receipts.example/1.pdf");
  expect(showDialog).not.toHaveBeenCalled();

  jest.mocked(shareFile).mockRejectedValueOnce(new Error("No app can open it"));
  await sharePdf("https://receipts.example/1.pdf");
  expect(showDialog).toHaveBeenCalledWith("No app can open it");
  // The file is removed even though sharing it failed.
  expect(removeFile).toHaveBeenLastCalledWith("1.pdf");
});

it("shares no receipt once another screen is in front, perhaps another member's", async () => {
  jest.mocked(shareFile).mockClear();
  // Only the first reading gives this route; later ones give undefined, as if the screen had
  // changed during the download.
  jest.mocked(routeInFront).mockReturnValueOnce({ name: "TicketsDetailScreen", key: "receipt" });
  await sharePdf("https://receipts.example/2.pdf");
  expect(shareFile).not.toHaveBeenCalled();
  expect(removeFile).toHaveBeenLastCalledWith("2.pdf");
});
