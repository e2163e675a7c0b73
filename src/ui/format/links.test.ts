import { I18nUtils } from "#/i18n/I18nUtils";
import { BuildConfig } from "#/platform/buildConfig";
import { platformWord } from "#/platform/device";
import { openAddress } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { openMapsTo, openTermsAndConditions, tryToDialPhone, tryToOpenLink } from "./links";

jest.mock("#/platform/links", () => ({ openAddress: jest.fn(async () => {}) }));
jest.mock("#/platform/device", () => ({ platformWord: jest.fn(() => "android") }));

const open = jest.mocked(openAddress);
const dialog = jest.spyOn(DialogUtils, "showDialog").mockImplementation();
const settled = () => new Promise(setImmediate);

beforeEach(() => jest.clearAllMocks());

it.each([
  ["960 12 34 56", [["tel:960123456"]]],
  ["+34 960123456", []],
  ["960-123456", []],
  [undefined, []],
])("dials %s as %j", (phone, opened) => {
  tryToDialPhone(phone);
  expect(open.mock.calls).toEqual(opened);
});

it("shows a message when nothing can open an address, and none when the address is empty", async () => {
  open.mockRejectedValueOnce(new Error("No app"));
  tryToOpenLink("");
  tryToOpenLink("unknown://app", "TR_NO_HAY_CONEXION_A_INTERNET");
  await settled();
  expect(dialog.mock.calls).toEqual([[I18nUtils.tr("TR_NO_HAY_CONEXION_A_INTERNET")]]);
});

it.each(["javascript:alert(1)", " Java\nScript:alert(1)", "\u0001data:text/html,x", "vbscript:x", "FILE:///etc/hosts"])(
  "never opens %j",
  async (address) => {
    tryToOpenLink(address);
    await settled();
    expect(open).not.toHaveBeenCalled();
    expect(dialog).toHaveBeenCalledTimes(1);
  },
);

it.each([
  ["android", `${BuildConfig.WEB_MAP_URL}/maps/dir/?api=1&destination=39.47,-0.376&z=15`],
  ["ios", `${BuildConfig.IOS_MAP_URL}/?daddr=39.47,-0.376&z=15`],
] as const)("opens the map on %s, without a message when that fails", async (platform, address) => {
  jest.mocked(platformWord).mockReturnValueOnce(platform);
  open.mockRejectedValueOnce(new Error("No maps"));
  openMapsTo(39.47, -0.376);
  await settled();
  expect(open).toHaveBeenCalledWith(address);
  expect(dialog).not.toHaveBeenCalled();
});

it("opens the privacy policy in the app's language", () => {
  I18nUtils.setLocale("ca");
  openTermsAndConditions();
  I18nUtils.setLocale("es");
  openTermsAndConditions();
  expect(open.mock.calls).toEqual([[BuildConfig.PRIVACY_URL_VA], [BuildConfig.PRIVACY_URL_ES]]);
});
