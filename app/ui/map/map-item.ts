/** Something that has a place. */
export interface MapItem {
  id: number | string;
  coordinates: [longitude: number, latitude: number];
  /** On its marker: a price, a name. */
  label: string;
}

export type MapBounds = [west: number, south: number, east: number, north: number];
