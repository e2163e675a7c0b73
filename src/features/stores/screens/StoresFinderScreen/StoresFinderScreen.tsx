import { Image, Platform, StyleSheet, Text, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import type { MapCluster } from "#/platform/map/mapTypes";
import { MapMarker, ShopMap } from "#/platform/map/ShopMap";
import { Screen } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import type { StoreInfo } from "../../model/StoreInfo";
import { brandTitle } from "./brandTitle";
import { SlidingUpPanelStoreFinder } from "./SlidingUpPanelStoreFinder";
import { useStoresFinderScreenController } from "./useStoresFinderScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    StoresFinderScreen: undefined;
  }
}

/** València. */
const INITIAL_REGION = {
  latitude: 39.4697384,
  longitude: -0.3771428,
  latitudeDelta: 0.1,
  longitudeDelta: 0.05,
};

const pointOf = ({ coordx, coordy }: StoreInfo): [number, number] => [Number(coordx), Number(coordy)];

/** All stores of the chain on a map. */
export function StoresFinderScreen({ navigation }: ScreenProps<"StoresFinderScreen">) {
  const controller = useStoresFinderScreenController(navigation);
  const { userPosition, selectedStore } = controller;
  const { width } = useAppSize();
  return (
    <Screen
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_LOCALIZADOR_DE_TIENDAS)}
          searchModeEnabled
          onSubmitSearchText={controller._tryToGeocode}
        />
      }
      style={styles.body}
    >
      <ShopMap
        ref={controller.map}
        initialRegion={INITIAL_REGION}
        items={controller.stores}
        accessor={pointOf}
        clusterRadius={width * 0.08}
        minZoom={1}
        renderItem={(store) => (
          <OBMarker
            key={store.id}
            store={store}
            isSelected={store.id === selectedStore?.id}
            onPress={() => controller._onMarkerPress(store)}
          />
        )}
        renderCluster={(cluster, onPress) => (
          // A new number makes a new marker, so that phones need not watch the old one for changes.
          <ClusterMark key={`cluster-${cluster.clusterId}-${cluster.pointCount}`} cluster={cluster} onPress={onPress} />
        )}
      >
        {userPosition && (
          <MapMarker
            id="user_position"
            label={spoken("MY_POSITION")}
            coordinate={userPosition}
            image={AppImages.IC_MARKER_USER_POS}
            anchor={{ x: 0.5, y: 0.5 }}
          />
        )}
      </ShopMap>
      {controller.loading && (
        <View style={styles.loading}>
          <LoadingView />
        </View>
      )}
      <SlidingUpPanelStoreFinder
        store={selectedStore}
        onClose={controller.onCloseSlidingUpPanelStoreFinder}
        onPressCenterUserLocation={controller.onPressCenterUserLocation}
      />
    </Screen>
  );
}

type MarkerProps = { store: StoreInfo; isSelected: boolean; onPress: () => void };

/** A store's pin; the selected one is drawn larger. */
function OBMarker({ store, isSelected, onPress }: MarkerProps) {
  const [longitude, latitude] = pointOf(store);
  const place = {
    id: store.id,
    coordinate: { latitude, longitude },
    label: `${brandTitle(store)}, ${store.direccion}`,
    anchor: { x: 0.5, y: isSelected ? 0.9 : 0.8 },
    centerOffset: { x: 0, y: isSelected ? -18 : -12 },
    onPress,
  };
  if (Platform.OS === "android") return <MapMarker {...place} image={AppImages.IC_MARKER_STORE} />;
  return (
    <MapMarker {...place}>
      <View style={[styles.marker, isSelected && styles.selectedMarker]}>
        <Image source={AppImages.IC_MARKER_STORE} style={styles.markerImage} />
      </View>
    </MapMarker>
  );
}

/** Several stores close together, drawn as their number. */
function ClusterMark({ cluster, onPress }: { cluster: MapCluster; onPress: () => void }) {
  const { clusterId, coordinate, pointCount } = cluster;
  const size = pointCount < 100 ? 30 : 40;
  return (
    <MapMarker
      id={`cluster-${clusterId}`}
      coordinate={coordinate}
      label={String(pointCount)}
      anchor={{ x: 0.5, y: 0.5 }}
      onPress={onPress}
    >
      <View style={[styles.cluster, { width: size, height: size, borderRadius: size / 2 }]}>
        <Text allowFontScaling={false} style={styles.count}>
          {pointCount}
        </Text>
      </View>
    </MapMarker>
  );
}

const styles = StyleSheet.create({
  // The lowered panel waits below the edge.
  body: { overflow: "hidden" },
  loading: { position: "absolute", top: 20, right: 20, width: 50, height: 50 },
  marker: { width: 50, height: 70, paddingVertical: 12 },
  selectedMarker: { paddingVertical: 0 },
  markerImage: { width: "100%", height: "100%", resizeMode: "contain" },
  cluster: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderColor: AppColors.ORANGE_EE7128,
    backgroundColor: AppColors.ORANGE_F8951D,
  },
  count: { ...textStyles.toolbarTitle, color: AppColors.WHITE_FFF },
});
