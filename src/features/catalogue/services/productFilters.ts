import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import type { ProductFilterValue } from "../model/ProductListFilters";
import {
  type AvailableFilterGroup,
  EGroupNameProductFilter,
  type ProductFilterSection,
} from "../model/productFilterSections";

const { BRAND, OTHER, OFFER } = EGroupNameProductFilter;

const titles: Record<string, keyof typeof I18nConstants> = {
  [BRAND]: "TR_MARCAS",
  [OTHER]: "TR_FILTROS_ESPECIALES",
  [OFFER]: "TR_OFERTAS",
};

/** The title of a group of filters. */
export const getRealNameFromGroup = (groupName: string) =>
  groupName in titles ? TR(I18nConstants[titles[groupName]]) : groupName;

/** A yes/no filter has one value. Its id is "true" for every such filter, so its name tells it apart. */
const valuesOf = ({ id: groupName, type, values }: AvailableFilterGroup["filters"][number]): ProductFilterValue[] =>
  type === "boolean"
    ? values.slice(0, 1).map(({ id, name }) => ({ id: name, name, groupName, value: id }))
    : values.map(({ id, name }) => ({ id, name, groupName, value: id }));

/** What the filter screen shows of the store's answer, the brands last. */
export function transformData(answer: AvailableFilterGroup[]): ProductFilterSection[] {
  const sections = answer
    .filter(({ groupName }) => groupName in titles)
    .map(({ groupName, filters }) => ({
      title: getRealNameFromGroup(groupName),
      groupName,
      data: filters.flatMap(valuesOf),
    }));
  const isBrand = ({ groupName }: ProductFilterSection) => groupName === BRAND;
  return [...sections.filter((section) => !isBrand(section)), ...sections.filter(isBrand)];
}
