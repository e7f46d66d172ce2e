/** One import as the rules see it: paths from the project's root, and whether it is erased (`type`) or waits for a call (`import()`). */
export interface Import {
  from: string;
  to: string;
  kind: 'static' | 'type' | 'dynamic';
  /** Whether the imported file needs a framework to run, itself or through what it imports. */
  framework?: boolean;
}

const BASE = /^(app\/(shell|core|ui)|frontend)\//;
const CORE = /^(app\/core|frontend)\//;
const UI = /^app\/ui\//;
const PORTALS = /^app\/shell\/portals\//;
const ENTRY = /^app\/[^/]+$/;
const FEATURE = /^app\/(features|back-office)\/[^/]+\//;
const API = /^app\/(features|back-office)\/.*\/api\//;
const OPEN = /^app\/(features|back-office)\/.*\/(shared|pickers)\//;
const STATES = /\.(lazy|open)-states\.ts$/;
const BRIDGE = /\.bridge\.ts$/;
const SCREEN = /\.(component|module|states)\.ts$/;
const CLIENT = /^(app|frontend)\//;
/** Each is a program of its own, which any page may embed. */
const WIDGET = /^widgets\//;
const TESTING = /^app\/.*\/testing\//;

const folder = (file: string): string | undefined => FEATURE.exec(file)?.[0] ?? /^[^/]+\//.exec(file)?.[0];

/** Why a file may not import another; nothing when it may. */
export function refusal({ from, to, kind, framework }: Import): string | undefined {
  const any = (...zones: RegExp[]): boolean => zones.some((zone) => zone.test(to));

  // Screens are tested in front of the local API.
  if (TESTING.test(from) && /^local-api\/testing\//.test(to)) return undefined;
  if (STATES.test(from) && SCREEN.test(to) && kind === 'static')
    return 'what is there before the first screen loads screens through import()';
  if (FEATURE.test(from)) {
    if (folder(from) === folder(to)) {
      return API.test(from) && !API.test(to) && kind === 'static' ? 'an api folder loads its own screens only through import()' : undefined;
    }
    if (API.test(from)) return any(BASE, API) ? undefined : 'an api folder may import shell, core, ui, frontend and any api';
    return any(BASE, API, OPEN, WIDGET) ? undefined : 'of other features only api, shared and pickers are open';
  }
  if (ENTRY.test(from)) return any(CLIENT, /^legacy\//) ? undefined : 'the entry may import the client alone';
  if (PORTALS.test(from)) return any(BASE, API, OPEN, STATES) ? undefined : 'portals may import api, shared, pickers and *.lazy-states.ts';
  if (CORE.test(from)) return any(CORE, API) ? undefined : 'core may import frontend and any api';
  if (UI.test(from)) return any(CORE, UI, API) ? undefined : 'the kit may import core, frontend and any api';
  if (BASE.test(from)) return any(BASE, API) ? undefined : 'the shell may import core, ui, frontend and any api';
  if (folder(from) === folder(to)) return undefined;

  switch (folder(from)) {
    case 'legacy/':
      return any(/^app\/(shell|core|ui)\//, API, BRIDGE) ? undefined : 'legacy may import shell, core, ui, any api and *.bridge.ts';
    case 'workers/':
    case 'pages/':
    case 'website/':
      return any(BASE, ...(folder(from) === 'website/' ? [WIDGET] : [])) && (kind === 'type' || !framework)
        ? undefined
        : 'may import types and framework-free helpers of shell, core, ui and frontend';
    case 'widgets/':
      return 'widgets import nothing outside themselves';
    case 'local-api/':
      return any(CLIENT) && !framework ? undefined : 'the local API may import files of the client that need no framework';
    default:
      return undefined;
  }
}

/** Each ring of files that need one another to load, as the path that closes it. */
export function rings(needs: ReadonlyMap<string, readonly string[]>): string[][] {
  const found: string[][] = [];
  const path: string[] = [];
  const state = new Map<string, 'open' | 'done'>();
  const visit = (file: string): void => {
    if (state.get(file) === 'open') found.push([...path.slice(path.indexOf(file)), file]);
    if (state.has(file)) return;
    state.set(file, 'open');
    path.push(file);
    needs.get(file)?.forEach(visit);
    path.pop();
    state.set(file, 'done');
  };
  [...needs.keys()].forEach(visit);
  return found;
}

/** The imports that a source text names, in the order of the text. */
export function importsIn(source: string): { path: string; kind: Import['kind'] }[] {
  const named = source.matchAll(/^(?:import|export)\s+([\w$*\s,]*(?:\{[^}]*\})?)\s*from\s*['"]([^'"]+)['"]/gm);
  const bare = source.matchAll(/^import\s+['"]([^'"]+)['"]/gm);
  const dynamic = source.matchAll(/(typeof\s+)?\bimport\(\s*['"]([^'"]+)['"]/g);
  return [
    ...[...named].map(([, names = '', path = '']) => ({ path, kind: isErased(names) ? ('type' as const) : ('static' as const) })),
    ...[...bare].map(([, path = '']) => ({ path, kind: 'static' as const })),
    ...[...dynamic].map(([, type, path = '']) => ({ path, kind: type ? ('type' as const) : ('dynamic' as const) })),
  ];
}

const isErased = (names: string): boolean => /^type\s/.test(names) || /^\{\s*(type\s+[^,]+,?\s*)+\}$/.test(names.trim());
