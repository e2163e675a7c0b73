import Bugsnag from "@bugsnag/react-native";
import { startCrashReporter } from "./crashReporter";

jest.mock("@bugsnag/react-native", () => ({ __esModule: true, default: { start: jest.fn() } }));
jest.mock("./buildConfig", () => ({ BuildConfig: { BUGSNAG_API_KEY: "key" } }));

it("keeps the member's token out of the calls that a crash report lists", () => {
  startCrashReporter(() => {});
  const [options] = jest.mocked(Bugsnag.start).mock.calls[0] as [{ onBreadcrumb(breadcrumb: object): void }];
  const metadata = { method: "GET", url: "https://club.example/V1_Account/getSocio?token=secret" };
  options.onBreadcrumb({ metadata });
  expect(metadata).toEqual({ method: "GET", url: "https://club.example/V1_Account/getSocio" });
});
