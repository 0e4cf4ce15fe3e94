/*
 * Connects the map preview to the home reading, which supplies place, markers, density and radius,
 * and sends presses on markers to the home actions.
 */
import { GeoMapPreview } from '@/kits/maps/GeoMapPreview';
import type { useHomeActions } from './useHomeActions';
import type { HomeIa } from './useHomeIa';

/**
 * Shared by the cards of players and of staff. The type of the actions is derived from the hook,
 * so it follows changes there.
 */
export interface HomeCardsProps {
  home: HomeIa;
  actions: ReturnType<typeof useHomeActions>;
}

/** What lies around the user. Another radius changes the recommendations too. */
export const HomeMap = ({ home, actions, variant }: HomeCardsProps & { variant?: 'network' }) => (
  <GeoMapPreview
    variant={variant}
    userLocation={home.place.userLocation}
    markers={home.brain.geoMarkers}
    density={home.brain.geoDensity}
    radiusKm={home.radiusKm}
    onRadiusChange={home.setRadiusKm}
    onRefreshLocation={home.place.refreshLocation}
    locating={home.place.locating}
    locError={home.place.locError}
    onMarkerPress={actions.openMarker}
  />
);
