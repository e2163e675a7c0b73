import { Share } from "react-native";
import { share } from "./share";

it("shares a text alone when it has no address", async () => {
  const sheet = jest.spyOn(Share, "share").mockResolvedValue({ action: Share.sharedAction });
  await share({ message: "2 - Arroz" });
  await share({ message: "Arroz", url: "https://tienda.ruvizi.example/1" });
  expect(sheet.mock.calls.map(([{ url }]) => url)).toEqual([undefined, "https://tienda.ruvizi.example/1"]);
});
