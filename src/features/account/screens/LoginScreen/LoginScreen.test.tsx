import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { emit } from "#/core/navigation/eventBus";
import { goBackAtOnce, isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { isUserLogged } from "#/core/state/isUserLogged";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { PASSWORD, TWO_FACTOR_CODE } from "../../../../../dev-backend/world/members";
import { renderAccount } from "../../testing/renderAccount";

describe("the login with a password", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();

  const MEMBER = "12345678Z";
  const MEMBER_WITH_CODE = "23456789d";
  const BLOCKED_MEMBER = "45678901G";

  const field = (name: string) => screen.getByLabelText(new RegExp(`^${name}`));
  const press = (name: string) => user.press(screen.getByRole("button", { name }));

  async function logIn(identification: string, password = PASSWORD) {
    await user.type(field("DNI o Nº Socio"), identification);
    await user.type(field("Contraseña"), password);
    await press("Acceder");
  }

  const logins = () => backend.callsTo("POST /V1_auth/login_v2").map(({ body }) => JSON.parse(body));

  beforeEach(async () => {
    await startSession(backend, { isVisitor: true });
    renderAccount();
    act(() => navigate(EScreenConstants.LOGIN_SCREEN));
  });

  it("lets a member in, whatever the letter case", async () => {
    await logIn(MEMBER.toLowerCase());
    await waitFor(() => expect(isRouteActive(EScreenConstants.HOME_SCREEN)).toBe(true));
    expect(isUserLogged()).toBe(true);
    expect(logins()).toMatchObject([{ login: MEMBER }]);
  });

  it.each([
    ["a wrong password", MEMBER, undefined, ["DNI o Nº Socio incorrecto", "Contraseña incorrecta"]],
    ["a blocked device", BLOCKED_MEMBER, undefined, [/tu dispositivo está bloqueado/]],
    ["a blocked account", MEMBER, { status: 429 }, [/tu usuario está bloqueado/]],
    ["no connection", MEMBER, { status: 0 }, [/Algo no fue como esperábamos/]],
  ])("says what is wrong: %s", async (_, identification, failure, texts) => {
    if (failure) backend.failNext("POST /V1_auth/login_v2", failure);
    await logIn(identification, identification === MEMBER && !failure ? "Otra2027!!" : PASSWORD);
    for (const text of texts) expect(await screen.findByText(text)).toBeOnTheScreen();
    expect(isUserLogged()).toBe(false);
  });

  it("shows a wrong field from the second change on, and sends nothing while it is wrong", async () => {
    await user.type(field("DNI o Nº Socio"), "1");
    expect(screen.queryByText("DNI o Nº Socio incorrecto")).toBeNull();
    await user.type(field("Contraseña"), "x");
    expect(screen.getByText("DNI o Nº Socio incorrecto")).toBeOnTheScreen();
    await press("Acceder");
    expect(logins()).toEqual([]);
  });

  it("keeps what was typed before the last login was read", async () => {
    let tell = (_login: object) => {};
    const lastLogin = new Promise<object>((resolve) => {
      tell = resolve;
    });
    jest.spyOn(OriginalStorageModel.UserLogin, "loadFromStorage").mockReturnValueOnce(lastLogin);
    act(() => void goBackAtOnce());
    act(() => navigate(EScreenConstants.LOGIN_SCREEN));
    await user.type(field("DNI o Nº Socio"), MEMBER);
    await act(async () => tell({ login: BLOCKED_MEMBER }));
    expect(field("DNI o Nº Socio")).toHaveDisplayValue(MEMBER);
  });

  describe("a member who needs a code", () => {
    const boxes = () => screen.getAllByLabelText(/^Introduce el código, /);
    const typeCode = async (code: string) => {
      for (const [index, digit] of [...code].entries()) await user.type(boxes()[index], digit);
    };
    const values = () =>
      boxes()
        .map(({ props }) => props.value)
        .join("");

    beforeEach(async () => {
      await logIn(MEMBER_WITH_CODE);
      await waitFor(() => expect(isRouteActive(EModalConstants.DOBLE_FACTOR_MODAL)).toBe(true));
    });

    it("can ask for a new code after a wrong one, and is then logged in", async () => {
      await typeCode("654321");
      await press("Aceptar");
      await screen.findByText("Código incorrecto");
      await press("Solicitar nuevo código");
      await waitFor(() => expect(isRouteActive(EModalConstants.DOBLE_FACTOR_MODAL)).toBe(true));

      await user.paste(boxes()[0], String(TWO_FACTOR_CODE));
      await press("Aceptar");
      await waitFor(() => expect(isRouteActive(EScreenConstants.HOME_SCREEN)).toBe(true));
      expect(isUserLogged()).toBe(true);
      expect(logins().map(({ codigo }) => codigo)).toEqual([undefined, 654321, undefined, TWO_FACTOR_CODE]);
    });

    it("can type only digits", async () => {
      await typeCode("12a");
      expect(values()).toBe("12");
      await user.paste(boxes()[2], "98x654");
      expect(values()).toBe("98654");
      await press("Aceptar");
      expect(logins()).toHaveLength(1);
    });

    it("is logged in by the link in the e-mail", async () => {
      act(() => emit("authCode", { user: MEMBER_WITH_CODE.toUpperCase(), code: String(TWO_FACTOR_CODE) }));
      expect(values()).toBe(String(TWO_FACTOR_CODE));
      await waitFor(() => expect(isRouteActive(EScreenConstants.HOME_SCREEN)).toBe(true));
    });

    it.each([
      ["another member", { user: MEMBER, code: String(TWO_FACTOR_CODE) }],
      ["no code", { user: MEMBER_WITH_CODE, code: "12ab" }],
    ])("ignores a link with %s", (_, link) => {
      act(() => emit("authCode", link));
      expect(values()).toBe("");
    });
  });
});
