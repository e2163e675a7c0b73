import { townsAt, townsNamed } from "./spanishTowns";

it.each([
  ["Calle Colón 5, valencia", "València"],
  ["L'Eliana", "l'Eliana"],
  ["eliana", "l'Eliana"],
  ["Alicante", "Alacant/Alicante"],
  ["Atlantis", undefined],
])("finds the town in the address %s", (address, town) => {
  expect(townsNamed(address)[0]?.locality).toBe(town);
});

it("knows the town around a position, and none at sea", () => {
  const [town] = townsAt({ latitude: 39.47, longitude: -0.377 });
  expect(town).toMatchObject({ locality: "València", position: { lat: 39.47, lng: -0.377 } });
  expect(townsAt({ latitude: 39.47, longitude: 0.5 })).toEqual([]);
});
