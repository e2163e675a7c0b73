import { render, screen, userEvent } from "@testing-library/react-native";
import { I18nUtils } from "#/i18n/I18nUtils";
import { BuildConfig } from "#/platform/buildConfig";
import * as links from "#/platform/links";
import { CustomerSupportScreen } from "./CustomerSupportScreen";

const { CUSTOMER_SERVICE_WEB_URL, INSTAGRAM_URL } = BuildConfig;

afterEach(() => I18nUtils.setLocale("es"));

it.each([
  ["es", /^Formulario de contacto/, `${CUSTOMER_SERVICE_WEB_URL}/atencion-al-cliente/`],
  ["ca", /^Formulari de contacte/, `${CUSTOMER_SERVICE_WEB_URL}/va/atencio-al-client/`],
  ["es", /^Llámanos al 900\s123\s456/, "tel:900123456"],
  ["es", /^Instagram/, INSTAGRAM_URL],
])("customer service can be reached (%s, %s)", async (language, name, address) => {
  const openAddress = jest.spyOn(links, "openAddress").mockResolvedValue();
  I18nUtils.setLocale(language);
  render(<CustomerSupportScreen />);
  await userEvent.press(screen.getByRole("button", { name }));
  expect(openAddress).toHaveBeenLastCalledWith(address);
});
