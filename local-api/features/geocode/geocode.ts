import { routes } from '../../core/feature';
import { findPlace, placeAt, searchPlaces } from './gazetteer';

/** Stands in for the service that knows all addresses. Forms of visitors search there too. */
export const geocodeRoutes = routes((api) => {
  api.get('/geocode/autocomplete', { open: true }, ({ query: { sessiontoken: _session, query = '', country } }) =>
    searchPlaces(String(query), country),
  );

  /** A suggestion's address, or the one at a position. */
  api.get('/geocode/place', { open: true }, ({ query: { sessiontoken: _session, place_id, latitude, longitude } }) =>
    place_id ? findPlace(String(place_id)) : placeAt([Number(longitude), Number(latitude)]),
  );
});
