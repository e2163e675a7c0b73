import { useEffect, useEffectEvent, useRef, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { findPlaces, type Position } from "#/platform/location";
import type { ShopMapHandle } from "#/platform/map/mapTypes";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLatestRequest, useLoad } from "#/ui/layout/useLoad";
import type { StoreInfo } from "../../model/StoreInfo";
import { followUserPosition } from "../../services/followUserPosition";
import { asUserGetAllStoresInfo } from "../../use-cases/stores";

const { BUSCAR_TIENDA, MOSTRAR_INFORMACION_MAPA } = AnalyticsEvents.MAPA;

/** The map around one place. */
const SPANS = { latitudeDelta: 0.06, longitudeDelta: 0.02 };

const hasPlace = ({ coordx, coordy }: StoreInfo) => Boolean(Number(coordx) && Number(coordy));

export function useStoresFinderScreenController(navigation: RouteHandle) {
  const map = useRef<ShopMapHandle>(null);
  const centersNextFix = useRef(true);
  const [userPosition, setUserPosition] = useState<Position>();
  const [selectedStore, setSelectedStore] = useState<StoreInfo>();
  const latestSearch = useLatestRequest();
  useEffect(() => () => void latestSearch.ask(), [latestSearch]);

  const { answer, isLoading } = useLoad(asUserGetAllStoresInfo, "", (failure) => {
    if (failure === I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET) return;
    DialogUtils.showGeneralConnectionErrorModal(failure, undefined, navigation.goBack);
  });

  function centerMapOnLocation({ latitude, longitude }: Position) {
    if (latitude && longitude) map.current?.animateToRegion({ latitude, longitude, ...SPANS });
  }

  const onFix = useEffectEvent((position: Position) => {
    setUserPosition(position);
    if (centersNextFix.current) centerMapOnLocation(position);
    centersNextFix.current = false;
  });
  useEffect(() => {
    // Only after the stores, or the message that they could not be loaded.
    if (!isLoading) return followUserPosition((position) => onFix(position));
  }, [isLoading]);

  return {
    map,
    stores: (answer?.data.tiendas ?? []).filter(hasPlace),
    loading: isLoading,
    userPosition,
    selectedStore,

    _onMarkerPress(store: StoreInfo) {
      MOSTRAR_INFORMACION_MAPA.eventTrack({ label: store.id });
      setSelectedStore(store);
    },

    /** Moves the map to a place by its name. */
    async _tryToGeocode(text: string) {
      BUSCAR_TIENDA.eventTrack({ label: text });
      const isLatest = latestSearch.ask();
      try {
        const [place] = await findPlaces(text);
        if (!isLatest()) return;
        if (!place) return DialogUtils.showDialog(TR(I18nConstants.TR_NO_SE_HA_OBTENIDO_NINGUN_RESULTADO));
        centerMapOnLocation({ latitude: place.position.lat, longitude: place.position.lng });
        // The first position may come late, and must not move the map away again.
        centersNextFix.current = false;
      } catch (failure) {
        if (isLatest()) DialogUtils.showGeneralConnectionErrorModal(failure);
      }
    },

    /** If there is no position yet, the map moves with the first one. */
    onPressCenterUserLocation() {
      if (userPosition) centerMapOnLocation(userPosition);
      else centersNextFix.current = true;
    },

    onCloseSlidingUpPanelStoreFinder: () => setSelectedStore(undefined),
  };
}
