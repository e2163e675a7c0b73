import { callHttp } from "./http.android";

type Native = Record<string, (values: unknown[]) => void>;
type TellId = (id: number) => void;
const mockNative: Native = {};
const mockSend = jest.fn((...sent: unknown[]) => (sent[8] as TellId)(1));

jest.mock("react-native/Libraries/Network/RCTNetworking", () => ({
  default: {
    addListener(event: string, listener: Native[string]) {
      mockNative[event] = listener;
      return { remove() {} };
    },
    sendRequest: (...sent: unknown[]) => mockSend(...sent),
    abortRequest() {},
  },
}));
global.XMLHttpRequest = jest.requireActual("react-native/Libraries/Network/XMLHttpRequest").default;

const HEAD = ["didReceiveNetworkResponse", 200, {}];
const END = ["didCompleteNetworkResponse", null];
const nothing = { status: 0, text: "", hasTimedOut: false };

it.each([
  ["a whole answer", [HEAD, ["didReceiveNetworkData", "{}"], END], { ...nothing, status: 200, text: "{}" }],
  ["an empty answer", [HEAD, ["didReceiveNetworkData", ""], END], { ...nothing, status: 200 }],
  // Some exceptions of the network library have no message, and then the system reports success.
  ["an answer that broke off", [HEAD, END], nothing],
  ["a connection that broke", [["didCompleteNetworkResponse", "reset"]], nothing],
  ["a connection that is dead", [["didCompleteNetworkResponse", "timeout", true]], { ...nothing, hasTimedOut: true }],
  ["no answer in time", [], { ...nothing, hasTimedOut: true }],
])("reports %s", async (_, events, answer) => {
  const call = callHttp("https://services.example", { timeoutMs: 20 });
  for (const [event, ...values] of events) mockNative[event as string]([1, ...values]);
  expect(await call).toEqual(answer);
});

it("reports no answer from an address that the build lacks", async () => {
  expect(await callHttp("", { timeoutMs: 20 })).toEqual(nothing);
});

it("sends an order as a file, which Android cannot send again by itself", async () => {
  const body = "Peñíscola, 5 €";
  await callHttp("https://services.example", { method: "POST", body, timeoutMs: 20, once: true });
  const file = `data:;base64,${Buffer.from(body).toString("base64")}`;
  expect(mockSend.mock.lastCall?.[4]).toEqual({ uri: file });
});
