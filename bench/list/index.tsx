import { FlashList } from "@shopify/flash-list";
import { registerRootComponent } from "expo";
import { useEffect, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import products from "../../dev-backend/data/products.json";
import { loadFonts } from "../../src/ui/theme/fonts";
import { textStyles } from "../../src/ui/theme/textStyles";
import { OBButton } from "../../src/ui/widgets/OBButton";
import { OBCard } from "../../src/ui/widgets/OBCard";
import { OBImage } from "../../src/ui/widgets/OBImage";

const cards = products.slice(0, 2000);

/** As many cards as the shop has products, built from the app's own widgets. */
function LongList() {
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    loadFonts().then(() => setHasFonts(true));
  }, []);
  if (!hasFonts) return null;
  return (
    <SafeAreaProvider>
      <FlashList
        data={cards}
        numColumns={2}
        keyExtractor={({ code }) => code}
        renderItem={({ item: { es, pictures, price } }) => (
          <OBCard style={styles.card} onPress={() => {}}>
            <View style={styles.picture}>
              <OBImage
                key={pictures[0]}
                source={{ uri: `http://localhost:8090/pictures/200x200/${pictures[0]}.png` }}
                style={styles.image}
              />
            </View>
            <Text style={[textStyles.productName, styles.name]} numberOfLines={2}>
              {es}
            </Text>
            <Text style={textStyles.price}>{price.toFixed(2).replace(".", ",")} €</Text>
            <OBButton text="Añadir" onPress={() => {}} />
          </OBCard>
        )}
      />
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  card: { margin: 5, padding: 10 },
  picture: { alignItems: "center" },
  image: { width: 100, height: 100 },
  name: { height: 36, marginVertical: 10 },
});

registerRootComponent(LongList);
