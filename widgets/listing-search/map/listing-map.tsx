/*
 * Draws homes as price markers and circles on a MapLibre map and ties that map to the shared
 * search in both directions. A move by the user ends in `follow`, which writes the new frame into
 * the filters; changed filters end in `show`, which moves the map if needed and loads points. The
 * points go into one clustered source, and on each render its features become DOM markers. If the
 * map can't be built, the component gives the map control simpler functions that work on the
 * filters alone.
 */
import { type GeoJSONSource, Map as GeoMap, Marker, NavigationControl, Popup, setWorkerUrl } from 'maplibre-gl';
import 'maplibre-gl/dist/maplibre-gl.css';
// Bundled, the library doesn't find it.
import workerUrl from 'maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url';
import { type ComponentChild, render } from 'preact';
import { useEffect, useRef, useState } from 'preact/hooks';
import { Icon } from '../icon';
import { useSearch, useStore } from '../store';
import { pointText } from '../texts';
import type { ListingPoint, ListingSummary } from '../types';
import { type Place, addressOf, findPlaces, frameOf } from './geocoder';
import { MapHomes, MapPopup } from './map-popup';
import { useMap } from './map-control';
import { ListingMapSettings, initialBounds, validate } from './map-settings';

setWorkerUrl(workerUrl);

const SOURCE = 'rents';
/**
 * Limits both the zoom of the map and the clustering, and `open` relies on that: homes that are
 * still one circle at 17 report an expansion zoom of 18.
 */
const CLOSEST = 17;
/** On phones the search box lies over the map. */
const ROOM = { top: 72, right: 8, bottom: 8, left: 8 };
type Box = [number, number, number, number];
/**
 * The price goes in as finished text, because `drawMarkers` reads it back from the source.
 * Features that come out again carry `listingId` and this text, not the price pair.
 */
const toData = (points: readonly ListingPoint[]) => ({
  type: 'FeatureCollection' as const,
  features: points.map(({ geometry, properties }) => ({
    type: 'Feature' as const,
    geometry: { type: 'Point' as const, coordinates: [...geometry.coordinates] },
    properties: { listingId: properties.listingId, uiPrice: pointText(properties) },
  })),
});

/** Prices where the homes are. Those that would cover each other are one circle with their number. */
export function ListingMap() {
  const search = useSearch();
  const control = useMap();
  const host = useRef<HTMLDivElement>(null);
  const { isCut } = useStore(search.context);
  const [hasFailed, setFailed] = useState(false);

  // Runs once per mount, after the first drawing, when the host element exists. Filters that
  // change later reach the map through its own subscriptions.
  useEffect(() => {
    try {
      const drawn = new DrawnMap(host.current!, search, control, () => setFailed(true));
      return () => drawn.remove();
    } catch {
      // Without WebGL there is the list, with the places and the preferences.
      control.bounds = () => search.filters.value.Bounds ?? [];
      // No map will move and report a frame, so the place's frame is written straight into the
      // filters.
      control.flyTo = (place) => search.apply({ Bounds: frameOf(place), Page: null });
      search.context.update({ zoom: Infinity });
      setFailed(true);
      return undefined;
    }
  }, []);

  return (
    <div class="lm-map">
      <div class="lm-map-surface" ref={host} />
      {hasFailed && <p role="status">The map can’t be shown here. The list has everything that is on it.</p>}
      {isCut && !hasFailed && (
        <button class="lm-map-zoom-button" type="button" onClick={() => control.zoomTo(search.context.value.zoom + 1)}>
          <Icon name="ri-zoom-in-line" /> Zoom in to see homes
        </button>
      )}
    </div>
  );
}

/**
 * Lives from its constructor to `remove`. Its two counters, `turn` for loads and `clicked` for
 * cards, mark the newest request, and an answer that finds its number outdated is dropped.
 */
class DrawnMap {
  private readonly map: GeoMap;
  /**
   * By what they show, so a marker that stays in sight keeps its element, and with it the focus,
   * from one render to the next.
   */
  private readonly markers = new Map<string, Marker>();
  private readonly popup = new Popup({ closeButton: false, maxWidth: '240px', offset: 18, padding: ROOM });
  private readonly ends: (() => void)[] = [];
  /**
   * Kept because they may arrive before the style has loaded. The source is then created with
   * them.
   */
  private points: readonly ListingPoint[] = [];
  private moving?: ReturnType<typeof setTimeout>;
  private turn = 0;
  private clicked = 0;
  /** The frame that was last asked for, by the user or by the address. */
  private area = '';
  private hasFavorites: boolean;

  constructor(
    host: HTMLElement,
    private readonly search: ReturnType<typeof useSearch>,
    control: ReturnType<typeof useMap>,
    onFailure: () => void,
  ) {
    const { context, filters } = search;
    this.hasFavorites = context.value.hasFavorites;
    // Set before the first `show`, which would otherwise take the bounds from the address for a
    // change and fit the map a second time.
    this.area = String(filters.value.Bounds ?? '');
    this.map = new GeoMap({
      container: host,
      style: search.config.map.style,
      attributionControl: false,
      // That of the map draws at once, also while the page removes it.
      trackResize: false,
      dragRotate: false,
      maxZoom: CLOSEST,
      bounds: [...initialBounds(filters.value)] as Box,
    });
    this.map.touchZoomRotate.disableRotation();
    this.map.addControl(new NavigationControl({ showCompass: false }), 'bottom-right');
    // Looks at the first error alone: if the map isn't loaded at that moment, the message appears.
    this.map.once('error', () => this.map.loaded() || onFailure());
    this.map.on('load', () => {
      this.map.addSource(SOURCE, { type: 'geojson', data: toData(this.points), cluster: true, clusterRadius: 36, clusterMaxZoom: CLOSEST });
      // Without a layer, nothing of it is read.
      this.map.addLayer({ id: SOURCE, type: 'circle', source: SOURCE, paint: { 'circle-opacity': 0 } });
    });
    this.map.on('render', () => this.drawMarkers());
    // Gestures bring an `originalEvent`, and moves made for the user are marked `isChosen`. The
    // fits in `show` and `showAll` have neither, so they don't write their frame back into the
    // filters.
    this.map.on('moveend', (event: { originalEvent?: unknown; isChosen?: boolean; place?: Place }) =>
      this.follow(!!event.originalEvent || !!event.isChosen, event.place),
    );
    control.bounds = () => this.bounds();
    control.zoomTo = (zoom) => this.map.zoomTo(zoom, {}, { isChosen: true });
    // The place travels with the move, so that `follow` can tell its address rather than that of
    // the middle of the map.
    control.flyTo = (place) => {
      const { bbox, center } = place;
      if (bbox) this.map.fitBounds(bbox, { speed: 4 }, { isChosen: true, place });
      else this.map.flyTo({ center, zoom: 13, speed: 4 }, { isChosen: true, place });
    };
    context.update({ zoom: this.map.getZoom() });
    const observer = new ResizeObserver(() => this.map.resize());
    observer.observe(host);
    this.ends.push(
      () => observer.disconnect(),
      filters.follow(() => this.show()),
      context.follow(() => this.showFavorites()),
    );
    this.show();
    // Comes after `show`, whose load has already counted `turn` up. The other way round, this
    // answer would be taken for an old one.
    void this.tellPlace();
  }

  /**
   * Counting both numbers up makes answers that are still on their way return before they touch
   * the removed map.
   */
  remove(): void {
    clearTimeout(this.moving);
    this.turn++;
    this.clicked++;
    for (const end of this.ends) end();
    this.map.remove();
  }

  private showFavorites(): void {
    const { hasFavorites } = this.search.context.value;
    // The context also changes for other reasons, such as the zoom, and those must not load the
    // points again.
    if (hasFavorites === this.hasFavorites) return;
    this.hasFavorites = hasFavorites;
    void this.load();
  }

  private bounds(): Box {
    return this.map.getBounds().toArray().flat() as Box;
  }

  /** What the user does makes the frame of the map the area of the search. */
  private follow(isChosen: boolean, place?: Place): void {
    this.search.context.update({ zoom: this.map.getZoom() });
    // Moving about among the favorites leaves the area of the search as it was.
    if (!isChosen || this.hasFavorites) return;
    // Several moves in quick succession become one search, for the last frame.
    clearTimeout(this.moving);
    this.moving = setTimeout(() => {
      const Bounds = validate(this.bounds());
      // Must come before `apply`: the change comes back through `show`, which would otherwise fit
      // the map to the frame just read from it.
      this.area = String(Bounds);
      this.search.apply({ Bounds, Page: null }, false);
      void this.tellPlace(place);
    }, ListingMapSettings.debounceTime);
  }

  /** The one that was chosen, or where the middle is, unless many towns are in sight. Nothing waits for it. */
  private async tellPlace(chosen?: Place): Promise<void> {
    const middle = chosen?.center ?? this.map.getCenter().toArray();
    const turn = this.turn;
    // Further out nothing is asked, and the empty list makes the address null.
    const isNear = this.map.getZoom() >= ListingMapSettings.townZoom;
    const places = isNear ? await findPlaces(this.search.config.map, middle.join()).catch(() => []) : [];
    if (turn === this.turn) this.search.context.update({ address: addressOf(places) });
  }

  /** Other filters, or another area than the map shows: somebody has gone back. */
  private show(): void {
    const { Bounds } = this.search.filters.value;
    // Compared as text, since equal bounds can be different arrays: [-98, 30, -97, 31] becomes
    // "-98,30,-97,31".
    if (Bounds && String(Bounds) !== this.area) {
      this.area = String(Bounds);
      this.map.fitBounds(Bounds as Box, { animate: false });
    }
    void this.load();
  }

  private async load(): Promise<void> {
    const { config, context, filters } = this.search;
    const turn = ++this.turn;
    const Limit = ListingMapSettings.pointsLimit;
    this.search.log(this.hasFavorites ? 'MAP/FAVORITE: GET favorite points' : 'MAP: GET points');
    const points = this.hasFavorites
      ? config.favorite!.get({ Limit }).then(({ items }) => items.flatMap(({ listing }) => (listing ? toPoint(listing) : [])))
      : config.map.getPoints({ ...filters.value, Bounds: filters.value.Bounds ?? validate(initialBounds({})), Page: null, Limit });
    const found = await points.catch(() => undefined);
    // The newest question counts, and what can't be loaded leaves the map as it is.
    if (turn !== this.turn || !found) return;
    this.points = found;
    this.popup.remove();
    // Before the style has loaded there is no source yet, and the load handler picks up `points`
    // instead.
    void this.map.getSource<GeoJSONSource>(SOURCE)?.setData(toData(found));
    // An answer as long as the limit may have left homes out, so the button to zoom in is offered.
    context.update({ isCut: found.length >= Limit });
    // Liked homes can lie outside the current frame. With none, `boxOf` has no usable box, hence
    // the check of the length.
    if (this.hasFavorites && found.length) this.showAll();
  }

  private showAll(): void {
    // A single home makes a box without size, and `maxZoom` keeps the map from going as close as
    // it can.
    this.map.fitBounds(boxOf(this.points), { padding: 60, maxZoom: 14 });
  }

  private drawMarkers(): void {
    // While the source is still working, the old markers stay; reading it now could give half of
    // them and make the rest flicker.
    if (!this.map.getSource(SOURCE) || !this.map.isSourceLoaded(SOURCE)) return;
    const shown = new Set<string>();
    for (const { geometry, properties } of this.map.querySourceFeatures(SOURCE)) {
      const { coordinates } = geometry as unknown as { coordinates: [number, number] };
      const { cluster_id, listingId, point_count, uiPrice } = properties;
      // A feature can come up once per tile, and the key makes these one marker. The count is part
      // of it because cluster ids can return with new data: cluster 7 with 12 homes gives "7  12",
      // and with 9 another key.
      const key = `${cluster_id ?? ''} ${listingId ?? ''} ${point_count ?? uiPrice}`;
      shown.add(key);
      const known = this.markers.get(key);
      if (known) {
        known.setLngLat(coordinates);
        continue;
      }
      const element = document.createElement('button');
      element.type = 'button';
      element.className = cluster_id ? 'lm-cluster' : 'lm-price';
      element.textContent = String(cluster_id ? point_count : uiPrice);
      // The map has a name of its own for those without one.
      element.ariaLabel = cluster_id ? `${point_count} homes` : String(uiPrice);
      element.onclick = (event) => {
        // Otherwise the click would go on to the map, which closes an open popup when clicked.
        event.stopPropagation();
        void (cluster_id ? this.open(cluster_id, point_count, coordinates, element) : this.showHome(listingId, coordinates, element));
      };
      this.markers.set(key, new Marker({ element }).setLngLat(coordinates).addTo(this.map));
    }
    for (const [key, marker] of this.markers) {
      if (shown.has(key)) continue;
      marker.remove();
      this.markers.delete(key);
    }
  }

  /** Comes closer, until they lie apart. Homes of one house never do. */
  private async open(clusterId: number, count: number, coordinates: [number, number], circle: HTMLElement): Promise<void> {
    const source = this.map.getSource<GeoJSONSource>(SOURCE)!;
    const [leaves, zoom] = await Promise.all([source.getClusterLeaves(clusterId, count, 0), source.getClusterExpansionZoom(clusterId)]);
    // With an expansion zoom of 18 no zoom of this map parts them, so they are listed in a card.
    // With 12 the map goes to 12.5, and with 17 it stops at 17.
    if (zoom > CLOSEST) return this.showHomes(leaves as unknown as ListingPoint[], coordinates, circle);
    // Aims at one of the homes, not at the middle of the circle, where there may be none once it
    // has split.
    const { coordinates: center } = leaves[0]!.geometry as unknown as { coordinates: [number, number] };
    this.map.easeTo({ center, zoom: Math.min(zoom + 0.5, CLOSEST) }, { isChosen: true });
  }

  private showHome(listingId: number, coordinates: [number, number], price: HTMLElement): Promise<void> {
    return this.showCard(coordinates, price, async () => {
      const listing = await this.search.config.map.onClickPoint(listingId);
      return <MapPopup listing={listing} onView={() => this.view(listing)} />;
    });
  }

  private showHomes(points: readonly ListingPoint[], coordinates: [number, number], circle: HTMLElement): Promise<void> {
    const { config, context, filters } = this.search;
    // The box around the circle can take in neighbours too, so the answer is cut down to the homes
    // of this circle.
    const ids = new Set(points.map(({ properties }) => properties.listingId));
    const [west, south, east, north] = boxOf(points);
    // Homes at one spot make a box without size, so it is widened a little on each side.
    const Bounds = [west - NEAR, south - NEAR, east + NEAR, north + NEAR];
    return this.showCard(coordinates, circle, async () => {
      // A liked home need not match the filters, which would drop it from the card.
      const chosen = context.value.hasFavorites ? {} : filters.value;
      const { items } = await config.listing.getList({ ...chosen, Bounds, Page: null, Limit: ListingMapSettings.pointsLimit });
      return <MapHomes homes={items.filter(({ listingId }) => ids.has(listingId))} onView={(home) => this.view(home)} />;
    });
  }

  private view(listing: ListingSummary): void {
    this.search.config.listing.onView(listing);
  }

  /** The newest press counts; a card that can't be loaded closes. */
  private async showCard(coordinates: [number, number], marker: HTMLElement, load: () => Promise<ComponentChild>): Promise<void> {
    const turn = ++this.clicked;
    const card = document.createElement('div');
    card.onkeydown = ({ key }) => {
      if (key !== 'Escape') return;
      this.popup.remove();
      // The focus would be lost with the card, so it goes back to the marker that opened it.
      marker.focus();
    };
    // Shown at once without a listing, and drawn over in the same element when the answer is
    // there.
    render(<MapPopup />, card);
    this.popup.setLngLat(coordinates).setDOMContent(card).addTo(this.map);
    const found = await load().catch(() => undefined);
    if (turn !== this.clicked) return;
    if (!found) return void this.popup.remove();
    render(found, card);
    // It has grown: the map finds it a place anew.
    this.popup.setLngLat(coordinates);
    // The next key is for the card.
    if (document.activeElement === marker) card.querySelector('button')?.focus({ preventScroll: true });
  }
}

/** Some meters, in degrees. */
const NEAR = 0.0001;

/**
 * Starts with the world turned inside out, so the first point replaces all four sides. The points
 * -97,30 and -98,31 give [-98, 30, -97, 31]; no points give the inverted box back.
 */
const boxOf = (points: readonly ListingPoint[]): Box =>
  points.reduce<Box>(
    (
      [west, south, east, north],
      {
        geometry: {
          coordinates: [longitude, latitude],
        },
      },
    ) => [Math.min(west, longitude), Math.min(south, latitude), Math.max(east, longitude), Math.max(north, latitude)],
    [180, 90, -180, -90],
  );

/**
 * Gives a liked home the shape that `getPoints` delivers, so both go through `toData` alike.
 * Either end of the price may be null.
 */
const toPoint = ({
  coordinates: { longitude, latitude },
  currencyCode,
  listingId,
  maxPrice,
  minPrice,
}: {
  coordinates: { longitude: number; latitude: number };
  currencyCode: string;
  listingId: number;
  minPrice: number | null;
  maxPrice: number | null;
}): ListingPoint => ({
  geometry: { coordinates: [longitude, latitude] },
  properties: { price: [minPrice, maxPrice], currencyCode, listingId },
});
