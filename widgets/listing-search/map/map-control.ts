import { createContext } from 'preact';
import { useContext } from 'preact/hooks';
import type { Place } from './geocoder';

/** The map, for views beside it. Until it is there, and where it can’t be drawn, nothing happens. */
export class MapControl {
  flyTo: (place: Place) => void = () => undefined;
  zoomTo: (zoom: number) => void = () => undefined;
  bounds: () => readonly number[] = () => [];
}

export const MapProvider = createContext<MapControl>(null!);
export const useMap = (): MapControl => useContext(MapProvider);
