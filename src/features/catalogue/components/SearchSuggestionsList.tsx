import debounce from "es-toolkit/compat/debounce";
import { useEffect, useState } from "react";
import { Animated, ScrollView, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from "react-native";
import { Chip } from "#/ui/widgets/Chip";
import type { SearchRecommendation } from "../model/SearchRecommendation";
import { TOLProductsService } from "../services/TOLProductsService";

const HEIGHT = 32;
/** The line height of a suggestion's text. */
const LINE = 18;

let questions = 0;
let lastAnswered = 0;

/** Asks once the typing pauses, and at least once a second. An answer never takes the place of a newer one. */
const findSuggestions = debounce(
  async (text: string, show: (found: SearchRecommendation[]) => void) => {
    questions += 1;
    const question = questions;
    const found = await TOLProductsService.getInstance()
      .getSearchRecommendations(text)
      .catch(() => []);
    if (question < lastAnswered) return;
    lastAnswered = question;
    show(found);
  },
  500,
  { maxWait: 1000 },
);

type Props = {
  searchValue?: string;
  onPressItem: (suggestion: SearchRecommendation) => void;
  style?: StyleProp<ViewStyle>;
};

/** Searches that go on from the typed text. */
export function SearchSuggestionsList({ searchValue = "", onPressItem, style }: Props) {
  const [suggestions, setSuggestions] = useState<SearchRecommendation[]>([]);
  const [share] = useState(() => new Animated.Value(0));
  const { fontScale } = useWindowDimensions();

  useEffect(() => {
    findSuggestions(searchValue, setSuggestions);
  }, [searchValue]);

  const isShown = suggestions.length > 0;
  useEffect(() => {
    Animated.timing(share, { toValue: isShown ? 1 : 0, duration: 150, useNativeDriver: false }).start();
  }, [isShown, share]);

  const height = share.interpolate({
    inputRange: [0, 1],
    outputRange: [0, HEIGHT + LINE * Math.max(0, fontScale - 1)],
  });
  const opacity = share.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 1] });
  return (
    <Animated.View style={[style, { height, opacity }]}>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.chips}
      >
        {suggestions.map((suggestion) => (
          <Chip key={suggestion.tag} text={suggestion.tag} onPress={() => onPressItem(suggestion)} />
        ))}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ chips: { gap: 8, paddingHorizontal: 15 } });
