import { Image, StyleSheet, Text, View } from "react-native";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { FourElementsInRow } from "#/ui/widgets/FourElementsInRow";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBImage } from "#/ui/widgets/OBImage";
import { PartialSectionBackgroundColor } from "#/ui/widgets/PartialSectionBackgroundColor";
import { RightButtonHeader } from "#/ui/widgets/RightButtonHeader";
import { RowStructure } from "#/ui/widgets/RowStructure";
import { SwipperDeleteButton } from "#/ui/widgets/SwipperDeleteButton";
import { TitleSubtitleWithButton } from "#/ui/widgets/TitleSubtitleWithButton";
import { Sample, Section } from "./Section";

const doNothing = () => {};
const label = (text: string) => <Text style={textStyles.rowLabel}>{text}</Text>;

export function ListSamples() {
  return (
    <Section name="Lists and pictures">
      <Sample state="RightButtonHeader on PartialSectionBackgroundColor">
        <PartialSectionBackgroundColor backgroundColor={AppColors.HOME_FAVOURITE_LIST} containerStyle={styles.band}>
          <RightButtonHeader title={TR("TR_AHORA_MAS_BARATO")} subTitle="211 productos" onPress={doNothing} />
        </PartialSectionBackgroundColor>
      </Sample>
      <Sample state="TitleSubtitleWithButton">
        <TitleSubtitleWithButton
          title="Fruta"
          subTitle="67 productos"
          button={<Image source={AppImages.IC_MORE_DOTS} style={styles.icon} />}
          buttonLabel="Filtros"
          onPress={doNothing}
        />
      </Sample>
      <Sample state="FourElementsInRow · RowStructure">
        <FourElementsInRow
          leftUp={label("Arriba")}
          rightUp={label("A la derecha")}
          leftBottom={label("Abajo")}
          rightBottom={label("Al final")}
        />
        <RowStructure>
          {label("Primero")}
          {label("Último")}
        </RowStructure>
      </Sample>
      <Sample state="OBImage: shown, missing">
        <View style={styles.pictures}>
          <OBImage source={AppImages.IC_ECO_TICKET} style={styles.picture} />
          <OBImage source={{ uri: "/missing.png" }} style={styles.picture} resizeMode="contain" />
        </View>
      </Sample>
      <Sample state="SwipperDeleteButton">
        <SwipperDeleteButton onPress={doNothing} style={styles.swiped} />
      </Sample>
      <Sample state="ListEmptyComponent: empty, loading">
        <ListEmptyComponent title={TR("TR_NO_HAY_RESULTADOS")} body="Prueba con otro nombre" />
        <View style={styles.loading}>
          <ListEmptyComponent isLoading />
        </View>
      </Sample>
      <Sample state="LoadingView">
        <View style={styles.loading}>
          <LoadingView />
        </View>
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({
  band: { height: 130 },
  icon: { width: 24, height: 24, resizeMode: "contain" },
  pictures: { flexDirection: "row", gap: 15 },
  picture: { width: 100, height: 100 },
  swiped: { height: 90, marginLeft: 0 },
  loading: { height: 90 },
});
