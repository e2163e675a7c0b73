import { useState } from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { Chip } from "#/ui/widgets/Chip";
import { FourElementsInRow } from "#/ui/widgets/FourElementsInRow";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { ListRowCard } from "#/ui/widgets/ListRowCard";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBImage } from "#/ui/widgets/OBImage";
import { PageDots } from "#/ui/widgets/PageDots";
import { PartialSectionBackgroundColor } from "#/ui/widgets/PartialSectionBackgroundColor";
import { RightButtonHeader } from "#/ui/widgets/RightButtonHeader";
import { RowStructure } from "#/ui/widgets/RowStructure";
import { SeparatorLine } from "#/ui/widgets/SeparatorLine";
import { SwipedRow } from "#/ui/widgets/SwipedRow";
import { SwitchRow } from "#/ui/widgets/SwitchRow";
import { TitleSubtitleWithButton } from "#/ui/widgets/TitleSubtitleWithButton";
import { Sample, Section } from "./Section";

const doNothing = () => {};
const label = (text: string) => <Text style={textStyles.rowLabel}>{text}</Text>;

export function ListSamples() {
  const [isOn, setIsOn] = useState(true);
  return (
    <Section name="Lists and pictures">
      <Sample state="RightButtonHeader on PartialSectionBackgroundColor">
        <PartialSectionBackgroundColor backgroundColor={AppColors.HOME_FAVOURITE_LIST} containerStyle={styles.band}>
          <RightButtonHeader
            title={TR(I18nConstants.TR_AHORA_MAS_BARATO)}
            subTitle="211 productos"
            onPress={doNothing}
          />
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
      <Sample state="SwipedRow: swipe to the left, or go to its button by keyboard · another action">
        <View style={styles.edgeToEdge}>
          <SwipedRow name="Leche entera" onAction={doNothing} onPress={doNothing}>
            {(press) => <BaseCard onPress={press}>{label("Leche entera")}</BaseCard>}
          </SwipedRow>
          <SwipedRow
            name="Tomate pera"
            text={TR(I18nConstants.TR_YA_LO_TENGO)}
            icon={AppImages.IC_SHOPPING_BOX}
            onAction={doNothing}
          >
            <BaseCard>{label("Tomate pera")}</BaseCard>
          </SwipedRow>
        </View>
      </Sample>
      <Sample state="ListRowCard">
        <ListRowCard icon={AppImages.IC_PROFILE_TICKETS} label={TR(I18nConstants.TR_MIS_TICKETS)} onPress={doNothing} />
      </Sample>
      <Sample state="SwitchRow">
        <SwitchRow
          title="Ticket digital"
          description="Desactiva el Ticket digital para tenerlo en papel"
          value={isOn}
          onChangeValue={setIsOn}
        />
        <SeparatorLine />
      </Sample>
      <Sample state="Chip: suggestion, chosen filter">
        <View style={styles.pictures}>
          <Chip text="yogur griego" onPress={doNothing} />
          <Chip text="Campolira" isChosen onPress={doNothing} />
        </View>
      </Sample>
      <Sample state="PageDots">
        <PageDots count={4} current={1} />
      </Sample>
      <Sample state="ListEmptyComponent: empty, loading">
        <ListEmptyComponent title={TR(I18nConstants.TR_NO_HAY_RESULTADOS)} body="Prueba con otro nombre" />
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
  edgeToEdge: { marginHorizontal: -15 },
  loading: { height: 90 },
});
