import type { ImageSourcePropType } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { EProductAttributeCode } from "../model/EProductAttributeCode";
import type { TolProduct, TolProductAttribute, TolProductAttributeGroup } from "../model/TolProduct";

/** A line about a product: its name, its value, or both. */
type ProductDetailsLine = { name: string; image?: ImageSourcePropType; showValue: boolean; value: string };

export type ProductDetailsTab = {
  name: string;
  image?: string;
  visibility: boolean;
  attributes: ProductDetailsLine[];
};

/** Notices from the counters to their customers, by category. */
const COUNTER_NOTICES = new Map([
  [4058, I18nConstants.TR_MAS_INFO_PRODUCT_4058],
  [4088, I18nConstants.TR_MAS_INFO_PRODUCT],
  ...[4089, 4090, 4091, 4092, 2171].map(
    (id) => [id, I18nConstants.TR_MAS_INFO_PRODUCT_4089_4090_4091_4092_2171] as const,
  ),
]);

/** The value in Spanish, in Valencian, and the one that needs no language. */
export function getValueFromLanguage(languages: TolProductAttribute["languages"] = []) {
  const valueIn = (code: string) => languages.findLast(({ lang }) => lang === code)?.values?.[0] ?? "";
  return { es: valueIn("es"), vl: valueIn("vl"), def: valueIn("00") };
}

function findNotice({ categories }: TolProduct) {
  if (!categories) return "";
  const category = categories.find(({ id }) => COUNTER_NOTICES.has(id));
  return TR(COUNTER_NOTICES.get(category?.id ?? 0) ?? I18nConstants.TR_MAS_INFO_PRODUCT);
}

/** The allergens, or what to do to learn them. */
function describeContents(product?: TolProduct): ProductDetailsLine {
  const allergens = product?.productData?.attributes?.find(({ code }) => code === EProductAttributeCode.ALLERGENS);
  const told = allergens?.languages?.[0]?.values?.[0];
  const notice = product && !allergens ? findNotice(product) : "";
  return { name: told || notice, image: told ? AppImages.IC_WARNING : undefined, showValue: true, value: "" };
}

function toLines({ visibility, attributes = [] }: TolProductAttributeGroup): ProductDetailsLine[] {
  if (!visibility) return [];
  return attributes.flatMap(({ detailProductBottom, languages }) => {
    if (!detailProductBottom?.showValue) return [];
    const { name = "", image } = detailProductBottom;
    return [
      { name, image: image ? { uri: image } : undefined, showValue: true, value: getValueFromLanguage(languages).def },
    ];
  });
}

/** Orders what the online store tells about a product into tabs. */
export const ProductDetailsTabsFormatter = {
  fromTolProductAttributeGroup(attributeGroups: TolProductAttributeGroup[] = [], product?: TolProduct) {
    const contents: ProductDetailsTab = {
      name: TR(I18nConstants.TR_INFORMACION_ADICIONAL),
      visibility: true,
      attributes: [describeContents(product)],
    };
    const groups = attributeGroups.map((group): ProductDetailsTab => {
      const { name = "", image, visibility } = group;
      return { name, image, visibility, attributes: toLines(group) };
    });
    return { productDetailsBottomTabs: [contents, ...groups.filter(({ attributes }) => attributes.length > 0)] };
  },
};
