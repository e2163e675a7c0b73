/*
 * Turns a product's attribute groups into tabs and shows the lines of the selected one. The
 * formatter builds the tabs on each render, and the only state is the index of the current tab.
 * The two smaller components draw a tab's lines and a single line, and both are exported for use
 * without the tabs.
 */
import { useState } from "react";
import {
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { RemotePicture } from "#/ui/widgets/RemotePicture";
import { Touchable } from "#/ui/widgets/Touchable";
import type { TolProduct } from "../../model/TolProduct";
import { type ProductDetailsTab, ProductDetailsTabsFormatter } from "../../services/ProductDetailsTabsFormatter";

/** What else there is to know about a product, in tabs. */
export function ObExtraInfoProductDetails({ product }: { product?: TolProduct }) {
  // The hook has to stand before the early return, since React needs the same hooks on every
  // render, with or without a product.
  const [current, setCurrent] = useState(0);
  if (!product) return null;
  const { productDetailsBottomTabs: tabs } = ProductDetailsTabsFormatter.fromTolProductAttributeGroup(
    product.productData?.attributeGroups,
    product,
  );
  // One tab needs no choice, so the tab bar appears from two tabs on. The index outlives a change
  // of product: if it is 2 and the next product has two tabs, the first tab's lines are shown. The
  // formatter must return at least one tab, because the attributes are read without a check.
  return (
    <View>
      {tabs.length > 1 && (
        <ScrollView
          horizontal
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          accessibilityRole="tablist"
          contentContainerStyle={styles.tabs}
        >
          {tabs.map(({ name }, index) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat, and tabs never move
              key={index}
              onPress={() => setCurrent(index)}
              accessibilityRole="tab"
              aria-selected={index === current}
              style={styles.tab}
            >
              <Text style={[styles.tabName, index === current && styles.currentName]}>{name}</Text>
              <View style={[styles.bar, index === current && styles.currentBar]} />
            </Touchable>
          ))}
        </ScrollView>
      )}
      <ProductTasting item={tabs[current] ?? tabs[0]} style={styles.lines} />
    </View>
  );
}

/** The lines of a tab. */
export function ProductTasting({ item, style }: { item: ProductDetailsTab; style?: StyleProp<ViewStyle> }) {
  // A line without an image also gives up the space for it, so its text starts at the left edge.
  return (
    <View style={style}>
      {item.attributes.map(({ name, value, image }, index) => (
        <ItemDescriptionText
          // biome-ignore lint/suspicious/noArrayIndexKey: lines may repeat, and never move
          key={index}
          text={name}
          value={value}
          image={image}
          hideImageSpace={!image}
        />
      ))}
    </View>
  );
}

/**
 * Leaving hideImageSpace out keeps the icon column even without an image: 22 wide plus a margin of
 * 15, so texts start 37 in and line up with lines that have icons.
 */
type LineProps = {
  text?: string;
  value?: string;
  image?: ImageSourcePropType;
  hideImageSpace?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function ItemDescriptionText({ text, value, image, hideImageSpace, style }: LineProps) {
  // The bold line takes the value when there is no text, and the second line needs both. "Origin"
  // with "Spain" gives two lines; "Spain" alone gives one bold line and is not repeated.
  return (
    <View style={style}>
      <View style={styles.line}>
        {!hideImageSpace && (
          <View style={styles.icon}>{image && <RemotePicture source={image} resizeMode="contain" />}</View>
        )}
        <Text style={styles.text}>{text || value}</Text>
      </View>
      {!!text && !!value && <Text style={textStyles.small}>{value}</Text>}
    </View>
  );
}

/**
 * The styles for the current tab hold only colours and are placed after the basic ones in the
 * style arrays, so they override nothing else and a tab keeps its size when selected.
 */
const styles = StyleSheet.create({
  tabs: { gap: 15, paddingHorizontal: 15 },
  tab: { minHeight: 44, justifyContent: "flex-end" },
  tabName: { ...textStyles.rowLabel, paddingHorizontal: 2, paddingBottom: 8, color: AppColors.TEXT_565466 },
  currentName: { color: AppColors.TEXT_3A3A41 },
  bar: { height: 4, borderRadius: 2, backgroundColor: AppColors.GREY_E3E3E3 },
  currentBar: { backgroundColor: AppColors.ORANGE_F8951D },
  lines: { gap: 15, marginTop: 15, marginHorizontal: 15 },
  line: { flexDirection: "row", alignItems: "flex-start" },
  icon: { width: 22, height: 22, marginRight: 15 },
  text: { ...textStyles.small, flexShrink: 1, fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_3A3A41 },
});
