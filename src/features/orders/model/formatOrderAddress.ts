import type { OrderDeliveryAddress } from "./MyShoppingOrder";

/** The street on the first line, the town on the second. */
export function formatOrderAddress(address?: OrderDeliveryAddress): string {
  if (!address) return "";
  const { streetType, street, number, stair, floor, letter = "", zipCode, city, region } = address;
  const parts = [
    `${streetType} ${street}`,
    number && `, ${number}`,
    stair && ` ${stair}`,
    floor && ` ${floor} ${letter}`,
    zipCode && `\n${zipCode}`,
    city && ` ${city}`,
    region && ` (${region})`,
  ];
  return parts.filter(Boolean).join("");
}
