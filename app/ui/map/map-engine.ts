/*
 * Keeps a MapLibre map and its HTML markers in step with a list of items. The items go into a
 * clustered GeoJSON source; on each render the features of that source are read back and turned
 * into buttons, which are kept by key and reused. Clicks and the user's moves go out through the
 * options. The owner calls show for new items or a new selection, and remove at the end.
 */
import { type GeoJSONSource, LngLatBounds, Map as GeoMap, Marker, NavigationControl, setWorkerUrl } from 'maplibre-gl';
import 'maplibre-gl/dist/maplibre-gl.css';
// Bundled, the library doesn't find it.
import workerUrl from 'maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url';
import type { MapBounds, MapItem } from './map-item';

// Must run before the first map is made, since the library starts its worker from this address.
setWorkerUrl(workerUrl);

const ITEMS = 'items';
/** As near as a place is shown by itself. */
const NEAR = 13;

interface MapOptions {
  style: string;
  bounds?: MapBounds | null;
  /** What a place with several items says. */
  countLabel: (count: number) => string;
  /**
   * Called for moves by the user and for the opening of a cluster, not when showAll or a new
   * selection moves the map.
   */
  onMove: (bounds: MapBounds) => void;
  onSelect: (id: MapItem['id']) => void;
}

/** Draws items on a map: those that would cover each other as one, with their number. */
export class MapEngine {
  private readonly map: GeoMap;
  private readonly markers = new Map<string, Marker>();
  private readonly pin = new Marker({ color: 'var(--ink)' });
  private items: readonly MapItem[] = [];
  /**
   * Whether the view has been fitted to something, be it the given bounds or items. While it is
   * false, each call of show tries showAll again.
   */
  private isPlaced: boolean;
  private readonly observer = new ResizeObserver(() => this.map.resize());

  constructor(
    host: HTMLElement,
    private readonly options: MapOptions,
  ) {
    const { bounds, onMove, style } = options;
    this.isPlaced = !!bounds;
    // Above all others.
    this.pin.getElement().style.zIndex = '1';
    this.map = new GeoMap({
      container: host,
      style,
      attributionControl: false,
      // That of the map draws at once, also while the page removes it.
      trackResize: false,
      dragRotate: false,
      maxZoom: 17,
      ...(bounds ? { bounds } : { center: [-96, 38], zoom: 2.6 }),
    });
    this.observer.observe(host);
    this.map.touchZoomRotate.disableRotation();
    this.map.addControl(new NavigationControl({ showCompass: false }), 'bottom-right');
    this.map.on('load', () => {
      // Items shown before the map has loaded find no source to go to. They wait in this.items and
      // are taken up here.
      this.map.addSource(ITEMS, { type: 'geojson', data: toData(this.items), cluster: true, clusterRadius: 50, clusterMaxZoom: 16 });
      // Without a layer, nothing of it is read.
      this.map.addLayer({ id: ITEMS, type: 'circle', source: ITEMS, paint: { 'circle-opacity': 0 } });
    });
    // Clusters change with the zoom and tiles arrive late, so the markers are matched again after
    // each drawn frame.
    this.map.on('render', () => this.drawMarkers());
    // Only what the user does narrows anything.
    this.map.on('moveend', (event: { originalEvent?: unknown; isChosen?: boolean }) => {
      if (event.originalEvent || event.isChosen) onMove(this.map.getBounds().toArray().flat() as MapBounds);
    });
  }

  /**
   * Reports the first error at most, and only if the map isn't fully loaded at that moment.
   */
  onError(listener: () => void): void {
    // Later ones leave the map as it is.
    this.map.once('error', () => this.map.loaded() || listener());
  }

  show(items: readonly MapItem[], selected: MapItem['id'] | null | undefined): void {
    // Compares the arrays themselves, not their contents: a changed list has to be a new array,
    // while a mere change of selection leaves the source alone.
    if (items !== this.items) void this.source?.setData(toData(items));
    this.items = items;
    // Needs this.items to be set already, as showAll reads it.
    if (!this.isPlaced) this.showAll();
    const chosen = items.find(({ id }) => id === selected);
    if (!chosen) return void this.pin.remove();
    this.pin.setLngLat(chosen.coordinates).addTo(this.map);
    if (!this.map.getBounds().contains(chosen.coordinates)) this.map.easeTo({ center: chosen.coordinates });
  }

  /**
   * With no items the view stays put and isPlaced becomes false, so the next items to arrive are
   * fitted. The limit on the zoom matters for a single item, whose bounds have no extent.
   */
  showAll(): void {
    this.isPlaced = !!this.items.length;
    if (this.isPlaced) this.map.fitBounds(boundsOf(this.items), { padding: 60, maxZoom: NEAR, animate: false });
  }

  remove(): void {
    this.observer.disconnect();
    this.map.remove();
  }

  private get source(): GeoJSONSource | undefined {
    return this.map.getSource<GeoJSONSource>(ITEMS);
  }

  private drawMarkers(): void {
    // While the source is loading its features are incomplete. Going on would remove markers that
    // are still wanted.
    if (!this.source || !this.map.isSourceLoaded(ITEMS)) return;
    const shown = new Set<string>();
    for (const { geometry, properties } of this.map.querySourceFeatures(ITEMS)) {
      const { coordinates } = geometry as unknown as Pick<MapItem, 'coordinates'>;
      const { cluster_id, id, label, point_count } = properties;
      // A cluster 7 of 12 items gives "7  12", the item 3 gives " 3 $1,990". A feature that is
      // returned for several tiles has the same key and gets one marker; a new label makes a new
      // key, so the old marker goes and another is made.
      const key = `${cluster_id ?? ''} ${id ?? ''} ${point_count ?? label}`;
      shown.add(key);
      const known = this.markers.get(key);
      // It is the more exact the nearer the map is.
      if (known) {
        known.setLngLat(coordinates);
        continue;
      }
      const element = document.createElement('button');
      element.type = 'button';
      element.className = cluster_id ? 'map-count' : 'map-item';
      element.textContent = String(cluster_id ? point_count : label);
      if (cluster_id) element.ariaLabel = this.options.countLabel(point_count);
      element.onclick = () => (cluster_id ? void this.open(cluster_id, point_count) : this.options.onSelect(id));
      this.markers.set(key, new Marker({ element }).setLngLat(coordinates).addTo(this.map));
    }
    // What this pass didn't see has left the view or joined a cluster, so its marker goes.
    for (const [key, marker] of this.markers) {
      if (shown.has(key)) continue;
      marker.remove();
      this.markers.delete(key);
    }
  }

  /** So near that they come apart, or as near as their common place. */
  private async open(clusterId: number, count: number): Promise<void> {
    // Asks for as many leaves as the cluster has, from the first on, so that the bounds cover all
    // of them.
    const leaves = await this.source!.getClusterLeaves(clusterId, count, 0);
    const items = leaves.map(({ geometry }) => geometry as unknown as MapItem);
    // This move has no originalEvent, as it starts in code. The isChosen mark reaches the moveend
    // handler, which then reports it like a move by hand.
    this.map.fitBounds(boundsOf(items), { padding: 80, maxZoom: NEAR }, { isChosen: true });
  }
}

const boundsOf = (items: readonly Pick<MapItem, 'coordinates'>[]): LngLatBounds =>
  items.reduce((bounds, { coordinates }) => bounds.extend(coordinates), new LngLatBounds());

const toData = (items: readonly MapItem[]) => ({
  type: 'FeatureCollection' as const,
  features: items.map(({ coordinates, id, label }) => ({
    type: 'Feature' as const,
    geometry: { type: 'Point' as const, coordinates: [...coordinates] },
    properties: { id, label },
  })),
});
