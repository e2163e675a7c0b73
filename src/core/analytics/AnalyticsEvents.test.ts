import { logEvent } from "#/platform/analytics";
import { leaveBreadcrumb } from "#/platform/crashReporter";
import { AnalyticsEvents } from "./AnalyticsEvents";

jest.mock("#/platform/analytics");
jest.mock("#/platform/crashReporter");

it("sends an event with its group and parameters, and leaves a breadcrumb without them", () => {
  AnalyticsEvents.BUSQUEDA.BUSQUEDA_MULTIBUSCADOR.eventTrack({ label: "leche", value: 0 });
  const category = "BUSQUEDA";
  const action = "BUSQUEDA_MULTIBUSCADOR";
  expect(logEvent).toHaveBeenCalledWith(action, { category, label: "leche", value: 0 });
  expect(leaveBreadcrumb).toHaveBeenCalledWith("Evento analíticas", { category, action });
});
