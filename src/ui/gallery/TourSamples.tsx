import { use } from "react";
import { Text } from "react-native";
import { textStyles } from "#/ui/theme/textStyles";
import { TourContext } from "#/ui/tour/TourContext";
import { TourStep } from "#/ui/tour/TourStep";
import { OBButton } from "#/ui/widgets/OBButton";
import { Section } from "./Section";

export function TourSamples() {
  const tour = use(TourContext);
  return (
    <Section name="Guided tour">
      <TourStep order={1} textKey="TR_EN_PROCESO_COMPRAS_DEL_MES_NO_ACTUALIZADAS">
        <Text style={textStyles.sectionTitle}>18,40 €</Text>
      </TourStep>
      <TourStep order={2} textKey="TR_HAS_ALCANZADO_LA_CANTIDAD_MAXIMA_PARA_ESTE_PRODUCTO">
        <OBButton text="Start the tour" onPress={() => tour?.start()} />
      </TourStep>
    </Section>
  );
}
