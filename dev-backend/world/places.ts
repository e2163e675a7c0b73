import { shopStores } from "./shopData.ts";

export type Place = { postalCode: string; town: string; townCode: string; province: string; provinceCode: string };

const PROVINCES: Record<string, string> = { "03": "Alacant", "12": "Castelló", "46": "València" };

/** A city's postal codes run from 1 to its last one. */
const cityCodes = (city: string, provinceCode: string, last: number) =>
  Array.from({ length: last }, (_, index) => [`${provinceCode}${String(index + 1).padStart(3, "0")}`, city]);

/** Postal codes without a store of ours. The first of them belongs to two towns. */
const OTHER_TOWNS = [
  ["46711", "Miramar"],
  ["46711", "Guardamar de la Safor"],
  ["46190", "Riba-roja de Túria"],
  ["03690", "Sant Vicent del Raspeig"],
  ...cityCodes("València", "46", 26),
  ...cityCodes("Castelló de la Plana", "12", 6),
  ...cityCodes("Alacant", "03", 16),
];

const postalCodes = [...shopStores.map(({ postalCode, town }) => [postalCode, town]), ...OTHER_TOWNS];
const towns = [...new Set(postalCodes.map(([, town]) => town))];

export const places: Place[] = postalCodes
  .filter(([code, town], index) => postalCodes.findIndex((other) => other[0] === code && other[1] === town) === index)
  .map(([postalCode, town]) => {
    const provinceCode = postalCode.slice(0, 2);
    return {
      postalCode,
      town,
      townCode: `${provinceCode}${101 + towns.indexOf(town)}`,
      province: PROVINCES[provinceCode],
      provinceCode,
    };
  });

export const placesOf = (postalCode: string) => places.filter((place) => place.postalCode === postalCode);

export const SPAIN = "724";
export const countries = [
  { code: SPAIN, name: "España" },
  { code: "276", name: "Alemania" },
  { code: "032", name: "Argentina" },
  { code: "100", name: "Bulgaria" },
  { code: "170", name: "Colombia" },
  { code: "218", name: "Ecuador" },
  { code: "250", name: "Francia" },
  { code: "380", name: "Italia" },
  { code: "504", name: "Marruecos" },
  { code: "528", name: "Países Bajos" },
  { code: "620", name: "Portugal" },
  { code: "826", name: "Reino Unido" },
  { code: "642", name: "Rumanía" },
  { code: "804", name: "Ucrania" },
  { code: "862", name: "Venezuela" },
];

export const streetTypes = [
  { code: "CL", name: "Calle", words: ["Carrer", "Calle"] },
  { code: "AV", name: "Avenida", words: ["Avinguda", "Avenida"] },
  { code: "PZ", name: "Plaza", words: ["Plaça", "Plaza"] },
  { code: "PS", name: "Paseo", words: ["Passeig", "Paseo"] },
  { code: "CM", name: "Camino", words: ["Camí", "Camino"] },
  { code: "RD", name: "Ronda", words: ["Ronda"] },
  { code: "TR", name: "Travesía", words: ["Travessera"] },
  { code: "UR", name: "Urbanización", words: ["Urbanització"] },
];

/** Streets that every town has, beside those of our stores. */
const COMMON_STREETS = [
  "Carrer Major",
  "Carrer de l’Església",
  "Carrer de Sant Josep",
  "Plaça del Poble",
  "Avinguda de la Pau",
  "Avinguda del País Valencià",
  "Camí de l’Estació",
  "Passeig de l’Albereda",
];

/** The streets of a town whose name holds the text. */
export function findStreets(text: string, town: string) {
  const plain = (value: string) =>
    value
      .normalize("NFD")
      .replace(/[\u0300-\u036f]/g, "")
      .replaceAll("’", "'")
      .toLowerCase();
  const ofStores = shopStores.filter((store) => store.town === town).map(({ address }) => address.split(",")[0]);
  return [...ofStores, ...COMMON_STREETS]
    .map((street) => {
      const [word, ...name] = street.split(" ");
      return { type: streetTypes.find(({ words }) => words.includes(word))?.code ?? "CL", name: name.join(" ") };
    })
    .filter(({ name }) => plain(name).includes(plain(text.trim())));
}
