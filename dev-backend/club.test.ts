/*
 * Calls the club's services over HTTP as the apps do and checks that they tell one story about the
 * same member. `generations` wraps the old and the new member service in the same four readers, so
 * that one test body runs on both and compares them with the online store. The login helpers come
 * first in each path: the old one yields a token for the query, the new one a bearer token for the
 * headers. The later tests cover what the services share or remember: favourites, used codes, a
 * changed password, known devices and the queue's clock.
 */
import { useDevBackend } from "./testing/useDevBackend.ts";
import { digestOf, PASSWORD } from "./world/members.ts";

const BASE = "http://localhost:8090";
const DOCUMENT = "12345678Z";

// biome-ignore lint/suspicious/noExplicitAny: the answers are checked by what the tests expect of them
type Answer = any;

/**
 * Parses the body whatever the status is, so a refusal comes back as an answer too. Tests that
 * care about the status call `fetch` themselves.
 */
const read = async (path: string, init?: RequestInit): Promise<Answer> => (await fetch(BASE + path, init)).json();
const post = (body: unknown, headers = {}) => ({ method: "POST", headers, body: JSON.stringify(body) });
/**
 * The caller's headers are spread last and so win over the content type.
 */
const form = (fields: Record<string, string>, headers = {}) => ({
  method: "POST",
  headers: { "Content-Type": "application/x-www-form-urlencoded", ...headers },
  body: new URLSearchParams(fields).toString(),
});

async function loginOld(password = PASSWORD, device = "phone", codigo?: number, login = DOCUMENT) {
  // `JSON.stringify` drops an undefined `codigo`, so a login without a code does not send the
  // field at all.
  const body = { login, password: digestOf(password), ambito: "APP", dispositivo: device, codigo };
  return read("/member-v1/V1_auth/login_v2", post(body, { Authorization: "development" }));
}

/** Logs in on the login page as a browser does, and exchanges the code for tokens. */
async function loginNew() {
  const settings = await read("/remote-config/values");
  const client = { client_id: settings.iam_client_id, redirect_uri: settings.iam_redirect_uri };
  const address = `${BASE}/identity/oauth2/authorize?${new URLSearchParams({ ...client, response_type: "code" })}`;
  // With "manual" the redirect is not followed, since the code has to be read from its `location`
  // header.
  const page = await fetch(address, { ...form({ login: DOCUMENT, password: PASSWORD }), redirect: "manual" });
  // A refused login has no `location`, and `new URL("")` then throws, so the test stops here and
  // not later with an empty code.
  const code = new URL(page.headers.get("location") ?? "").searchParams.get("code") ?? "";
  // Returned along with the tokens so that a test can send the same, already used code again.
  const exchange = { ...client, grant_type: "authorization_code", client_secret: settings.iam_client_secret, code };
  return { tokens: await read("/identity/oauth2/token", form(exchange)), exchange };
}

/** The calls that both generations have, with their answers in the same form. */
const generations = {
  async old() {
    const { data } = await loginOld();
    // The token joins an existing query with "&" and starts one with "?": "/a?tipo=OD" becomes
    // "/a?tipo=OD&token=…", and "/a" becomes "/a?token=…".
    const call = (path: string) => read(`${path}${path.includes("?") ? "&" : "?"}token=${data.token}`);
    const offers = async (type: string) => (await call(`/member-v1/V1_Ofertas/ofertastipo?tipo=${type}`)).data.ofertas;
    return {
      coupons: async () => [...(await offers("OD")), ...(await offers("OO"))].map(({ codigo_vale }) => codigo_vale),
      // Joins two fields into the form in which the store writes such codes: reference 12 and
      // number 34 give "12%%34%%".
      favouriteOffers: async () =>
        (await offers("CCNEW")).map((offer: Answer) => `${offer.referencia}%%${offer.numero_oferta_misfavoritos}%%`),
      // `redimido` is the text "0" here but the number 0 in the new generation. The comparisons
      // are strict, so each reader needs its own.
      history: async () =>
        (await call("/member-v1/V1_account/getCheques")).data.historico.map((voucher: Answer) => ({
          code: voucher.n_vale,
          shortCode: voucher.ncorof,
          isOpen: voucher.redimido === "0",
        })),
      currentVoucher: async () => (await call("/member-v1/V1_Account/getSocio")).data.cheques.ncorof,
    };
  },
  async new() {
    const { tokens } = await loginNew();
    const headers = { Authorization: `Bearer ${tokens.access_token}` };
    const call = async (path: string) => (await read(`/member-v2/rest/app/${path}`, { headers })).data;
    return {
      coupons: async () => {
        // The answer has two groups of coupons, which are joined into one list as in the old
        // generation.
        const { OH, CA } = await call("cupones-ahorro");
        return [...OH.data, ...CA.data].map(({ promovil }) => promovil.vale);
      },
      favouriteOffers: async () =>
        (await call("mis-favoritos")).map(
          (offer: Answer) =>
            `${offer.mis_favoritos_articulo.articulo.codigo_articulo}%%${offer.numero_oferta_misfavoritos}%%`,
        ),
      history: async () =>
        (await call("cheque-regalo")).map((voucher: Answer) => ({
          code: voucher.promovil.vale,
          shortCode: voucher.promovil.vale_corto,
          isOpen: voucher.redimido === 0,
        })),
      // Gives the short code, like its old counterpart, so it must be compared with `shortCode`
      // and not with `code`.
      currentVoucher: async () => (await call("socio")).riviro_deduv_vales.vale_corto,
    };
  },
};

describe("the club", () => {
  const backend = useDevBackend();

  describe.each(["old", "new"] as const)("the %s member service", (generation) => {
    it("uses the same codes for coupons, favourites and vouchers as the online store", async () => {
      const club = await generations[generation]();
      const login = { username: DOCUMENT, password: digestOf(PASSWORD), grant_type: "password", client_id: "vhg-td" };
      const store = await read(
        "/store/api/rest/V3.0/account/token",
        form(login, { Authorization: "Bearer development" }),
      );
      // The payload is the second of the token's three parts, between the dots: Base64 of a JSON
      // object. The store wants the user's id from it again in a header.
      const { tolId } = JSON.parse(atob(store.access_token.split(".")[1]));
      const { coupons } = await read("/store/api/rest/V2.0/user/coupons?forceUpdate=true", {
        headers: {
          Authorization: `Bearer ${store.access_token}`,
          "Content-Type": "application/json",
          "X-TOL-LOCALE": "es",
          "X-TOL-USERID": tolId,
          "X-TOL-ZONE": "0",
          "X-TOL-CURRENCY": "EUR",
          "X-TOL-APP": "ruvizi-app",
        },
      });

      // Redeemed vouchers are left out, as only open ones are expected among the store's coupons.
      const vouchers = (await club.history()).filter(({ isOpen }: Answer) => isOpen).map(({ code }: Answer) => code);
      const codes = [...(await club.coupons()), ...(await club.favouriteOffers()), ...vouchers];
      // `arrayContaining` accepts an empty list of expected codes, so without this line the test
      // would pass if the club returned nothing.
      expect(codes.length).toBeGreaterThan(20);
      // The store adds "#" and the member's document to the club's code: "A1" becomes
      // "A1#12345678Z". It may have further coupons, and the order does not matter.
      expect(coupons.map(({ code }: Answer) => code)).toEqual(
        expect.arrayContaining(codes.map((code) => `${code}#${DOCUMENT}`)),
      );
    });

    it("shows the newest voucher of the history as the current one", async () => {
      const club = await generations[generation]();
      // Relies on the history beginning with the newest voucher.
      expect((await club.history())[0].shortCode).toBe(await club.currentVoucher());
    });
  });

  it("keeps one choice of favourites for both generations, and its limit", async () => {
    const { data } = await loginOld();
    const { tokens } = await loginNew();
    const headers = { Authorization: `Bearer ${tokens.access_token}` };
    const products = (await read(`/favourites/app/product/index?token=${data.token}`)).data;
    // At least five products must still be free: four fill the choice up, and the fifth is needed
    // for both refusals.
    const free = products.filter((product: Answer) => !product.is_favourite);

    const statuses: number[] = [];
    // One after the other, as the expected statuses depend on the order in which the places are
    // taken.
    for (const { id } of free.slice(0, 5)) {
      const answer = await fetch(`${BASE}/favourites/app/product/${id}/addToFavourites?token=${data.token}`, {
        method: "PUT",
      });
      statuses.push(answer.status);
    }
    // Four more fit and the fifth is refused. With the count of 9 at the end, this means that the
    // member starts with five.
    expect(statuses).toEqual([200, 200, 200, 200, 422]);

    // Tries the product that the old generation has just refused. The new one can only refuse it
    // too if it counts the favourites added through the other service.
    const add = `/member-v2/rest/app/seleccion-favoritos-productos?periodo=-1&articulos=${free[4].id}`;
    expect((await fetch(BASE + add, { method: "PUT", headers })).status).toBe(422);
    expect((await read(`/favourites/app/permissions?token=${data.token}`)).data.current_favourites).toBe(9);
  });

  it("accepts each login code and each refresh token once", async () => {
    const { tokens, exchange } = await loginNew();
    const renewal = { ...exchange, grant_type: "refresh_token", refresh_token: tokens.refresh_token };
    const statuses: number[] = [];
    // `loginNew` has already used the code, so its second use gives 400. The refresh token works
    // the first time and is refused the second time.
    for (const fields of [exchange, renewal, renewal])
      statuses.push((await fetch(`${BASE}/identity/oauth2/token`, form(fields))).status);
    expect(statuses).toEqual([400, 200, 400]);
  });

  it("accepts a password changed at the identity provider in the old generation too", async () => {
    const { exchange } = await loginNew();
    const client = { client_id: exchange.client_id, client_secret: exchange.client_secret };
    const { access_token } = await read(
      "/identity/oauth2/token",
      form({ grant_type: "client_credentials", ...client }),
    );
    const headers = { Authorization: `Bearer ${access_token}` };
    const email = backend.world.members[0].email;
    // "+" stands for a space in a query, so the filter reads "emails Eq" and then the address.
    const { Resources } = await read(`/identity/scim2/Users?filter=emails+Eq+${email}`, { headers });
    const change = { Operations: [{ op: "replace", value: { password: "Distinta2027!" } }] };
    // `method` has to follow the spread, because `post` sets "POST".
    await fetch(`${BASE}/identity/scim2/Users/${Resources[0].id}`, { ...post(change, headers), method: "PATCH" });

    // Both directions count: the former password must stop working, and the new one must work in a
    // service that was not told of the change directly.
    expect((await loginOld()).message).toBe("usuario o contraseña no válidos.");
    expect((await loginOld("Distinta2027!")).success).toBe(1);
  });

  it("asks for the two-factor code once per device", async () => {
    // Another member than in the other tests, one whose login asks for a code.
    const login = (device: string, code?: number) => loginOld(PASSWORD, device, code, "23456789D");
    // The steps build on each other: 10 asks for the code and 16 refuses a wrong one. Once the
    // right code is accepted, the phone gets in without one, while the tablet is asked afresh.
    expect((await login("phone")).data.code).toBe(10);
    expect((await login("phone", 111111)).data.code).toBe(16);
    expect((await login("phone", 123456)).data.token).toBeTruthy();
    expect((await login("phone")).data.token).toBeTruthy();
    expect((await login("tablet")).data.code).toBe(10);
  });

  it("lets the queue of a counter move on", async () => {
    // The spy passes calls through to the real clock until `mockReturnValue` gives it a fixed
    // time.
    const now = jest.spyOn(Date, "now");
    backend.reset();
    const start = Date.now();
    const ticket = async () => (await read("/queue/TicketInfo/phone")).ticket_info[0];

    const { ticket_info } = await read("/queue/IssueTicket/0017|CAR|0|phone|3|-|-|-");
    const first = await ticket();
    // Ten minutes for each ticket in front, which is long enough for this ticket to be called and
    // to disappear from the list.
    now.mockReturnValue(start + 10 * 60_000 * ticket_info.ticket_in_wait);
    const isOver = (await ticket()) === undefined;
    // Sets the clock back to 90 seconds after the start. By then the counter has moved on by one,
    // from C12 to C13.
    now.mockReturnValue(start + 90_000);
    const next = await read("/queue/IssueTicket/0017|CAR|0|other|3|-|-|-").then(() => read("/queue/TicketInfo/other"));
    // Restored before the expectations, so that a failing one does not leave the clock standing
    // still for later tests.
    now.mockRestore();

    expect(first).toMatchObject({ BranchId: "0017", YourTicket: "C17", LastTicketCall: "C12" });
    expect(isOver).toBe(true);
    expect(next.ticket_info[0].LastTicketCall).toBe("C13");
  });
});
