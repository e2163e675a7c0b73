import { act, screen } from "@testing-library/react-native";
import { Linking, Text } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { isRouteActive, navigate, navigationRef } from "#/core/navigation/navigationRef";
import { BuildConfig } from "#/platform/buildConfig";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { EPaymentStatus } from "../../model/TolCheckout";
import { transformParametersToHtml } from "../../services/transformParametersToHtml";
import { BuySummaryHtmlRequestScreen } from "./BuySummaryHtmlRequestScreen";

const { PAYMENT_OK_URL, PAYMENT_KO_URL } = BuildConfig;

describe("the bank's page", () => {
  const outcomes: string[] = [];
  const page = () => screen.UNSAFE_getByType("WebView" as never).props;
  const isOpen = () => isRouteActive(EScreenConstants.BUY_SUMMARY_HTML_REQUEST_SCREEN);
  const reach = (url: string) => {
    let mayLoad: boolean | undefined;
    act(() => {
      mayLoad = page().onShouldStartLoadWithRequest({ url });
    });
    return mayLoad;
  };

  beforeEach(() => {
    outcomes.length = 0;
    renderRoutes({
      [EScreenConstants.BUY_SUMMARY_SCREEN]: () => <Text>Resumen</Text>,
      [EScreenConstants.BUY_SUMMARY_HTML_REQUEST_SCREEN]: BuySummaryHtmlRequestScreen,
    });
  });

  const open = () =>
    act(() =>
      navigate(EScreenConstants.BUY_SUMMARY_HTML_REQUEST_SCREEN, {
        httpToOpen: "<html></html>",
        onSuccess: () => outcomes.push("paid"),
        onFail: (isStillOpen) => outcomes.push(isStillOpen ? "trouble" : "failed"),
      }),
    );

  it.each([
    ["the address for a successful payment", `${PAYMENT_OK_URL}?order=1`, ["paid"], true],
    ["an address that contains both", `${PAYMENT_KO_URL}?not=${PAYMENT_OK_URL}`, ["paid"], true],
    ["the address for a failed payment", PAYMENT_KO_URL, ["failed"], false],
  ])("reports that it has reached %s, without opening that", (_, url, told, staysOpen) => {
    open();
    expect(reach("https://bank.example/3ds")).toBe(true);
    expect(reach(url)).toBe(false);
    expect([outcomes, isOpen()]).toEqual([told, staysOpen]);
    if (staysOpen) act(() => navigationRef.goBack());
    expect(outcomes).toEqual(told);
  });

  it.each([
    ["bank://pay?id=1", "bank://pay?id=1"],
    [
      "intent://pay?id=1#Intent;package=com.bank;scheme=bank;S.browser_fallback_url=https%3A%2F%2Fbank.example;end",
      "bank://pay?id=1",
    ],
  ])("opens the bank's app for %s", (url, opened) => {
    const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
    open();
    expect(reach(url)).toBe(false);
    expect(openURL).toHaveBeenCalledWith(opened);
    openURL.mockRestore();
  });

  it("stays open when a page fails to load, and reports a failed payment once it is closed", () => {
    open();
    act(() => page().onHttpError());
    expect([outcomes, isOpen()]).toEqual([["trouble"], true]);
    act(() => navigationRef.goBack());
    expect(outcomes).toEqual(["trouble", "failed"]);
  });

  it.each([
    ["while the member was in the bank's app", false, ["failed"]],
    ["under the confirmation", true, ["paid"]],
  ])("reports only one outcome when the phone ends the page %s", (_, isPaid, told) => {
    open();
    if (isPaid) reach(PAYMENT_OK_URL);
    act(() => page().onContentProcessDidTerminate());
    expect([outcomes, isOpen()]).toEqual([told, isPaid]);
  });

  it("closes at once in a build that lacks the address for a successful payment", () => {
    jest.replaceProperty(BuildConfig as { PAYMENT_OK_URL: string }, "PAYMENT_OK_URL", "");
    open();
    expect([outcomes, isOpen()]).toEqual([["failed"], false]);
    jest.restoreAllMocks();
  });
});

it("the form for the bank contains the store's values as text, not as markup", () => {
  const redirect = { formAction: 'https://bank.example/?a="><b>', formBody: { 'x"': '"><script>' } };
  const orderPayment = { paymentStatus: EPaymentStatus.PENDING, paymentMethodResponse: { redirect } };
  const html = transformParametersToHtml({ orderPayment });
  expect(html).toContain('action="https://bank.example/?a=&quot;&gt;&lt;b&gt;"');
  expect(html).toContain('name="x&quot;" value="&quot;&gt;&lt;script&gt;"');
});
