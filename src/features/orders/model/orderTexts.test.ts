import { formatOrderAddress } from "./formatOrderAddress";
import type { MyShoppingOrder } from "./MyShoppingOrder";
import { transformData } from "./transformData";

describe("the orders by month", () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 5, 15) }));
  afterEach(() => jest.useRealTimers());

  const order = (date: string, orderId: string = date) => ({ order: { orderId, date } }) as MyShoppingOrder;

  /** "2027: 5 4 3*" for three months of which the last holds an order. */
  const written = (orders: MyShoppingOrder[]) =>
    transformData(orders).map(({ title, data }) =>
      [`${title}:`, ...data.map(({ mountCode, data: rows }) => mountCode + "*".repeat(rows.length))].join(" "),
    );

  it.each([
    ["back to the oldest one", ["2027-03-10"], ["2027: 5 4 3 2*"]],
    ["over the end of a year", ["2027-03-10", "2026-11-02"], ["2027: 5 4 3 2* 1 0", "2026: 11 10*"]],
    [
      "without years that have none",
      ["2027-06-10", "2027-06-01", "2025-02-01"],
      ["2027: 5** 4 3 2 1 0", "2025: 11 10 9 8 7 6 5 4 3 2 1*"],
    ],
  ])("go %s", (_, days, rows) => {
    expect(written(days.map((day) => order(`${day}T12:00:00Z`)))).toEqual(rows);
  });

  it("show an order only once if it was received twice", () => {
    expect(written([order("2027-06-02", "1"), order("2027-06-01", "2"), order("2027-06-02", "1")])).toEqual([
      "2027: 5**",
    ]);
  });
});

it.each([
  [undefined, ""],
  [{ streetType: "CL", street: "Sorní", zipCode: "46004" }, "CL Sorní\n46004"],
  [
    {
      streetType: "CL",
      street: "Sorní",
      number: "4",
      stair: "A",
      floor: "2",
      letter: "B",
      zipCode: "46004",
      city: "València",
      region: "València",
    },
    "CL Sorní, 4 A 2 B\n46004 València (València)",
  ],
])("writes the address %j", (address, text) => {
  expect(formatOrderAddress(address)).toBe(text);
});
