/*
 * Asks a geocoding service for places and turns its features into an address, a name or a frame
 * for the map. One answer can hold several levels, from street to country, and they are told apart
 * by their first place type.
 */
import type { ListingAddress, ListingModuleConfig } from '../types';

export interface Place {
  id: string;
  place_name: string;
  text: string;
  place_type: string[];
  center: [longitude: number, latitude: number];
  bbox?: [number, number, number, number];
  properties?: { short_code?: string };
}

/** Finds places by what was typed, or what lies somewhere. */
export async function findPlaces({ accessToken, geocodingUrl }: ListingModuleConfig['map'], sought: string): Promise<Place[]> {
  const answer = await fetch(`${geocodingUrl}/${encodeURIComponent(sought)}.json?access_token=${encodeURIComponent(accessToken)}`);
  // `fetch` doesn't reject on an error status, so it is thrown here and callers have one kind of
  // failure to catch.
  if (!answer.ok) throw new Error(`The places answer with ${answer.status}`);
  return ((await answer.json()) as { features: Place[] }).features;
}

/**
 * Without a town there is no address. A missing street falls back to the town, and other missing
 * parts become empty strings.
 */
export function addressOf(places: readonly Place[]): ListingAddress | null {
  const first = (type: string) => places.find(({ place_type }) => place_type[0] === type);
  const place = first('place');
  if (!place) return null;
  return {
    address: (first('address') ?? place).place_name,
    street_address: (first('address') ?? place).text,
    city: place.text,
    // "US-TX"
    state: first('region')?.properties?.short_code?.split('-')[1] ?? '',
    country: first('country')?.properties?.short_code?.toUpperCase() ?? '',
    zip: first('postcode')?.text ?? '',
  };
}

export const nameOf = (places: readonly Place[]): string => places.find(({ place_type }) => place_type[0] === 'place')?.place_name ?? '';

/** Of a place that tells of none, what one sees of it at a glance. */
export const frameOf = ({ bbox, center: [longitude, latitude] }: Place): [number, number, number, number] =>
  bbox ?? [longitude - 0.05, latitude - 0.05, longitude + 0.05, latitude + 0.05];
