/*
 * Builds a map style as JSON from two atlas packages and the towns of the local API, and provides
 * it under one fixed path. The development server makes it at the first request, a build writes it
 * out as an asset. Both go through `makeStyle`, which turns all shapes into GeoJSON sources and
 * then lists the layers that draw them.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { feature, mesh } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import type { Plugin } from 'vite';
import { townsOnMap } from '../../local-api/features/geocode/towns.ts';

/** Where the application looks for it. */
const FILE = 'config/mapbox-config.json';

/**
 * Resolves the file as Node would from this module, so it is found wherever the package is
 * installed. The content isn't checked against the type.
 */
const atlas = (file: string): Topology<Record<string, GeometryCollection>> =>
  JSON.parse(readFileSync(createRequire(import.meta.url).resolve(file), 'utf8'));

const shape = (geometry: object, properties = {}) => ({ type: 'Feature', properties, geometry });
const source = (features: object[]) => ({ type: 'geojson', data: { type: 'FeatureCollection', features } });

/** A metre or so is more than anybody sees. */
const rounded = (_key: string, value: unknown): unknown => (typeof value === 'number' ? Math.round(value * 1e4) / 1e4 : value);

/** A map without a map service: coasts, states, and the towns and streets that the local API knows. A service is another file in its place. */
function makeStyle(): string {
  const [usa, world] = [atlas('us-atlas/states-10m.json'), atlas('world-atlas/countries-110m.json')];
  const land = [feature(world, world.objects['land']!), feature(usa, usa.objects['nation']!)].flatMap(({ features }) => features);
  // `mesh` passes the two shapes on either side of a line, and the same one twice where there is
  // no neighbour. The comparison therefore drops coasts and keeps inner borders, each drawn once.
  const borders = [
    mesh(world, world.objects['countries'], (one, other) => one !== other),
    mesh(usa, usa.objects['states'], (one, other) => one !== other),
  ];
  const towns = townsOnMap();
  const streets = towns.flatMap((town) => town.streets);
  const lines = { type: 'line', layout: { 'line-cap': 'round', 'line-join': 'round' } };
  const label = { 'text-color': '#52667a', 'text-halo-color': '#ffffff', 'text-halo-width': 1.5 };
  // Layers are painted in this order, so water must stay first. Street names begin at zoom 14,
  // exactly where town names end. The width of streets grows with the scale of the map: at zoom 13
  // it is 0.5 + 13.5 × (2³ − 1) / (2⁶ − 1) = 2.
  const style = {
    version: 8,
    sources: {
      land: source(land),
      borders: source(borders.map((lines) => shape(lines))),
      towns: source(towns.map(({ middle, name }) => shape({ type: 'Point', coordinates: middle }, { name }))),
      streets: source(streets.map(({ line, name }) => shape({ type: 'LineString', coordinates: line }, { name }))),
    },
    layers: [
      { id: 'water', type: 'background', paint: { 'background-color': '#bcd4e4' } },
      { id: 'land', type: 'fill', source: 'land', paint: { 'fill-color': '#e9edf0' } },
      { id: 'borders', source: 'borders', ...lines, paint: { 'line-color': '#c3ced8', 'line-width': 1 } },
      {
        id: 'streets',
        source: 'streets',
        minzoom: 10,
        ...lines,
        paint: { 'line-color': '#ffffff', 'line-width': ['interpolate', ['exponential', 2], ['zoom'], 10, 0.5, 16, 14] },
      },
      {
        id: 'street-names',
        type: 'symbol',
        source: 'streets',
        minzoom: 14,
        layout: { 'symbol-placement': 'line', 'text-field': ['get', 'name'], 'text-size': 12 },
        paint: label,
      },
      {
        id: 'town-names',
        type: 'symbol',
        source: 'towns',
        maxzoom: 14,
        layout: { 'text-field': ['get', 'name'], 'text-size': 13, 'text-anchor': 'top', 'text-offset': [0, 1.2] },
        paint: { ...label, 'text-color': '#243b53' },
      },
    ],
  };
  // `rounded` sees every number of the style, not only coordinates: 8.54169 becomes 8.5417, while
  // a width of 0.5 stays as it is.
  return JSON.stringify(style, rounded);
}

export const mapStyle: Plugin = {
  name: 'map-style',
  configureServer({ middlewares }) {
    // Kept as long as the server runs, so changed towns show only after a restart.
    let style: string | undefined;
    middlewares.use(`/${FILE}`, (_request, response) => {
      response.setHeader('content-type', 'application/json');
      response.end((style ??= makeStyle()));
    });
  },
  // Called for each environment that is built; without the check others than the browser's would
  // get the file too.
  generateBundle() {
    if (this.environment.name === 'client') this.emitFile({ type: 'asset', fileName: FILE, source: makeStyle() });
  },
};
