/*
 * Draws a map in the given style, with a marker at its centre. The position is longitude first,
 * then latitude, as the library expects.
 */
import { Map as GeoMap, Marker, NavigationControl, setWorkerUrl } from 'maplibre-gl';
import 'maplibre-gl/dist/maplibre-gl.css';
// Bundled, the library doesn't find it.
import workerUrl from 'maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url';

// Runs on import, so the worker's address is known before a map is made.
setWorkerUrl(workerUrl);

export function drawMap(container: HTMLElement, style: string, position: [number, number]): void {
  const map = new GeoMap({
    container,
    style,
    center: position,
    zoom: 15,
    maxZoom: 17,
    attributionControl: false,
    cooperativeGestures: true,
  });
  map.addControl(new NavigationControl({ showCompass: false }), 'bottom-right');
  new Marker({ color: 'var(--site)' }).setLngLat(position).addTo(map);
}
