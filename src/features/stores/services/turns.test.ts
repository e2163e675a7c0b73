import { addListener } from "#/core/navigation/eventBus";
import { fixAsyncSecure } from "#/core/records/fixAsyncSecure";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { followTurn, type Section } from "../model/Turn";
import { cancelTurn, currentDevice, loadTickets, takeTurn } from "./turns";

jest.mock("#/core/analytics/TargetOneManthan");

const section = (fields: Partial<Section> = {}) => ({ id: "PES", branchId: "0017", ...fields }) as Section;
const take = async (id?: string) => takeTurn(await currentDevice(), "0017", section(id ? { id } : {}));
const heldTurns = async () => [...(await loadTickets()).values()].flat();

describe("turns at the counters", () => {
  const backend = useDevBackend();

  it("are found again after a restart, although the push service has given the device another id", async () => {
    const player = jest.spyOn(NotificationsUtils, "getPlayerId").mockReturnValue(undefined);
    expect(await take()).toBeGreaterThan(0);
    player.mockReturnValue("player-1");
    await take("CAR");
    player.mockReturnValue("player-2");
    await fixAsyncSecure();
    const tickets = await heldTurns();
    expect(tickets.map(({ CategoryId }) => CategoryId)).toEqual(["PES", "CAR"]);

    const over = jest.fn();
    const stopListening = addListener("TicketNotification", over);
    for (const { CategoryId, BranchId, device, YourTicket } of tickets)
      await cancelTurn(device, section({ id: CategoryId, branchId: BranchId, myTicket: YourTicket }));
    stopListening();
    expect(followTurn(tickets, over.mock.calls[0][0]).map(({ YourTicket }) => !!YourTicket)).toEqual([false, true]);
    expect(await heldTurns()).toEqual([]);
  });

  it("are found even if the answer was lost", async () => {
    const player = jest.spyOn(NotificationsUtils, "getPlayerId").mockReturnValue("earlier");
    backend.failNext("GET /IssueTicket/{fields}", { isWorkDone: true, status: 0 });
    await expect(take()).rejects.toBeDefined();
    player.mockReturnValue("now");
    expect(await heldTurns()).toMatchObject([{ CategoryId: "PES", device: "earlier" }]);
  });

  it("are none if the service gives null for them", async () => {
    backend.failNext("GET /TicketInfo/{device}", { status: 200, body: { resp_status: 1, ticket_info: null } });
    expect(await heldTurns()).toEqual([]);
  });

  it("count as taken or given back only when the service says so", async () => {
    backend.failNext("GET /IssueTicket/{fields}", { status: 200, body: { resp_status: 0 } });
    await expect(take()).rejects.toBeUndefined();
    backend.failNext("GET /CancelTicket/{fields}", { status: 200, body: { resp_status: 1 } });
    await expect(cancelTurn("a", section({ myTicket: "P20" }))).rejects.toBeUndefined();
  });

  it.each([
    ["does not answer properly", { status: 200, body: { resp_status: "1" } }],
    ["fails", { status: 500 }],
  ])("are found even if the service %s when asked about an earlier id", async (_, answer) => {
    const player = jest.spyOn(NotificationsUtils, "getPlayerId").mockReturnValue("earlier");
    await take();
    player.mockReturnValue("now");
    await take("CAR");
    backend.failNext("GET /TicketInfo/earlier", answer);
    expect([...(await loadTickets()).keys()]).toEqual(["now"]);
    expect(await heldTurns()).toHaveLength(2);
  });
});

describe("a push about a counter", () => {
  const ticket = { BranchId: "0017", CategoryId: "CAR", YourTicket: "C15", LastTicketCall: "C10", device: "a" };
  const event = { shopId: "0017", sectionId: "CAR", lastTicketCall: "C14" };

  it.each([
    ["ends a turn that was served", "C15", { lastTicketServed: "C15" }, ""],
    ["leaves a turn that comes next", "C15", { lastTicketServed: "C14" }, "C15"],
    ["ends a turn that was missed", "C18", { lastTicketServed: "C12", lastTicketNoshowed: "C20" }, ""],
    ["leaves a turn that comes after the numbers begin again", "C03", { lastTicketServed: "C98" }, "C03"],
    ["leaves a turn with many before it", "C60", { lastTicketServed: "C05" }, "C60"],
    ["leaves a turn while nobody has been served", "C15", { lastTicketServed: "-" }, "C15"],
  ])("%s", (_, YourTicket, told, left) => {
    const [after] = followTurn([{ ...ticket, YourTicket }], { ...event, ...told });
    expect(after).toMatchObject({ YourTicket: left, LastTicketCall: left && "C14" });
  });

  it("leaves other counters alone", () => {
    const others = [
      { ...ticket, CategoryId: "PES" },
      { ...ticket, BranchId: "0011" },
    ];
    expect(followTurn(others, { ...event, lastTicketServed: "C15" })).toEqual(others);
  });
});
