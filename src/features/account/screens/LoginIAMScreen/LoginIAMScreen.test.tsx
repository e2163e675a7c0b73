import { act, screen, waitFor } from "@testing-library/react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { createToken } from "../../../../../dev-backend/members";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { renderAccount } from "../../testing/renderAccount";

describe("the login at the identity provider", () => {
  const backend = useDevBackend();
  const ENTERED = "http://localhost:8090/identity/app/entered";
  const LEFT = "http://localhost:8090/identity/app/left";

  const page = () => screen.UNSAFE_getByType("WebView" as never);
  const isHome = () => isRouteActive(EScreenConstants.HOME_SCREEN);
  const isAppLoading = () => AppStore.getState().AppLoadingReducer.appIsLoading;

  /** Whether the app lets the page open an address. */
  function reach(url: string): boolean {
    let mayLoad = true;
    act(() => {
      mayLoad = page().props.onShouldStartLoadWithRequest({ url });
    });
    return mayLoad;
  }

  const enter = () => reach(`${ENTERED}?code=${createToken("code", backend.world.members[0].id, 60)}`);

  beforeEach(async () => {
    await startSession(backend, { isVisitor: true, onNewService: true });
    renderAccount();
    act(() => navigate(EScreenConstants.LOGIN_SCREEN));
  });

  it("logs a member in and ends the page's own session before it closes", async () => {
    expect(page().props.source.uri).toContain("/identity/oauth2/authorize?");
    expect(enter()).toBe(false);
    await waitFor(() => expect(page().props.source.uri).toContain("/identity/oidc/logout?"));
    expect(isUserLogged()).toBe(true);
    expect(isHome()).toBe(false);
    expect(reach(ENTERED)).toBe(false);
    expect(isHome()).toBe(true);
    expect(isAppLoading()).toBe(false);
  });

  it.each([
    ["a service fails halfway", enter],
    ["the provider refuses every login", () => reach(`${ENTERED}?error=server_error`)],
  ])("goes home with a message when %s", async (_, end) => {
    backend.failNext("GET /rest/app/socio", { status: 500 });
    end();
    expect(await screen.findByText(/Algo no fue como esperábamos/)).toBeOnTheScreen();
    expect(isUserLogged()).toBe(false);
    expect(isAppLoading()).toBe(false);
  });

  it.each([
    ["starts again when the member cancels", LEFT, true, true],
    ["starts again when the member refuses", `${ENTERED}?error=access_denied`, false, true],
    ["lets the page move on", "http://localhost:8090/identity/oauth2/authorize?step=2", true, false],
  ])("%s", (_, url, mayLoad, beginsAnew) => {
    const before = page();
    expect(reach(url)).toBe(mayLoad);
    expect(page() !== before).toBe(beginsAnew);
    expect(isAppLoading()).toBe(false);
  });
});
