import { resolve } from 'node:path';
import { type Plugin, type Rolldown, normalizePath } from 'vite';
import { type Part, joinParts } from './join-parts.ts';
import { portalParts } from './portal-parts.ts';

const root = normalizePath(resolve(import.meta.dirname, '../..'));
const APPLICATION = `${root}/pages/index.html`;
/** Where a visitor signs in. The steps that lead there are found by their imports. */
const FIRST_SCREEN = `${root}/app/features/auth/login/auth-login.module.ts`;
/** What that page loads once it stands. */
const AFTERWARDS = `${root}/app/shell/banners/maintenance-mode-socket.service.ts`;

/** What everybody loads after that, whatever their role: the start of a portal, its workers, the plainest home and what legacy pages ask for. */
const EVERY_PORTAL = [
  'app/shell/portals/all-features.ts',
  'app/shell/portals/portal-start.service.ts',
  'app/shell/plain/plain-home.component.ts',
  'app/core/workers/worker-clients.ts',
  'legacy/core/all-bridges.ts',
];

/** Asks for the password. Whoever types it waits for nothing that only homes need, and has the start of a portal by then. */
const LAST_SCREEN = `${root}/app/features/auth/login/form/auth-login-form.module.ts`;

/** What a landlord's home shows. It waits for nothing else of the homes of others. */
const LANDLORD_CARDS = `${root}/app/features/dashboard/widgets/home-widgets.component.ts`;

/** The frame of a role. */
const FRAME = /\/legacy\/shells\/(\w+)\/\1\.module\.ts$/;

/**
 * Cuts the release into few files, however many features there are. The first visit has its own, and the page asks for them at once.
 * What screens share after that is joined with whatever is mostly needed together.
 */
export function fewFiles(): Plugin {
  let plan: Plan;
  const firstFiles = (bundle: Rolldown.OutputBundle): Rolldown.OutputChunk[] => {
    const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
    const needed = new Set(chunks.filter(({ moduleIds }) => moduleIds.some((id) => plan.steps.has(id) || id === APPLICATION)));
    for (const { imports } of needed) chunks.filter(({ fileName }) => imports.includes(fileName)).forEach((chunk) => needed.add(chunk));
    return [...needed];
  };
  return {
    name: 'few-files',
    apply: 'build',
    config: () => ({
      build: {
        // Browsers that would need it get the page about outdated ones.
        modulePreload: { polyfill: false },
        rolldownOptions: {
          output: {
            codeSplitting: {
              includeDependenciesRecursively: false,
              groups: [{ name: (id) => plan.files.get(id) }],
            },
          },
        },
      },
    }),
    buildEnd(error) {
      if (error) return;
      plan = planFiles(new Map(Array.from(this.getModuleIds(), (id) => [id, this.getModuleInfo(id)!])));
    },
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        // Browsers read a function when they meet it and again when it is called. Of these files most are called at once.
        for (const chunk of firstFiles(bundle)) chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`;
      },
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {}, filename }) {
        if (normalizePath(filename) !== APPLICATION) return [];
        return firstFiles(bundle)
          .filter(({ fileName }) => !html.includes(fileName))
          .sort((one, other) => other.code.length - one.code.length)
          .map(({ fileName }) => ({
            tag: 'link',
            attrs: { rel: 'modulepreload', crossorigin: true, href: `/${fileName}` },
            injectTo: 'head',
          }));
      },
    },
  };
}

interface Plan {
  /** What the first visit loads, one after the other. */
  steps: Set<string>;
  /** The file of each module. Without one, it stays with the page or screen that needs it. */
  files: Map<string, string | undefined>;
}

type Modules = Map<string, Pick<Rolldown.ModuleInfo, 'isEntry' | 'code' | 'importedIds' | 'dynamicallyImportedIds'>>;

export function planFiles(modules: Modules): Plan {
  const { openers, needs } = followImports(modules);
  const wayTo = (entry: string): string[] => {
    const opener = openers.get(entry);
    if (!opener) throw new Error(`Nothing leads to ${entry}, which everybody loads: see tools/build/few-files.ts.`);
    return opener === entry ? [] : [...wayTo(opener), entry];
  };
  const steps = new Set(wayTo(FIRST_SCREEN));

  const files: Plan['files'] = new Map();
  const give = (entry: string, fileOf: (id: string) => string | undefined): void => {
    for (const id of needs.get(entry)!) if (!files.has(id)) files.set(id, fileOf(id));
  };
  const later = new Set([...steps].flatMap((step) => [...needs.get(step)!]));
  // The pages beside the application load no framework, and it loads nothing that they alone need.
  for (const [page, opener] of openers) {
    if (page === opener && page !== APPLICATION)
      give(page, (id) => (later.has(id) || needs.get(APPLICATION)!.has(id) ? 'everywhere' : undefined));
  }
  give(APPLICATION, (id) => (later.has(id) && !id.includes('/node_modules/') ? 'everywhere' : undefined));
  for (const step of steps) give(step, (id) => (id.includes('/node_modules/') ? 'frameworks' : 'start'));

  wayTo(AFTERWARDS);
  give(AFTERWARDS, () => 'afterwards');

  const portals = findPortals(modules);
  for (const file of EVERY_PORTAL) portals.set(`${root}/${file}`, 'portal');
  /** Landlords, who open the application most, don't wait for what only the homes of others need. */
  const common = [...portals.keys()].filter((entry) => ['portal', 'landlord'].includes(portals.get(entry)!));
  const isCommon = (id: string): boolean => [LAST_SCREEN, ...common].some((entry) => needs.get(entry)!.has(id));
  [LAST_SCREEN, LANDLORD_CARDS].forEach(wayTo);
  const cards = needs.get(LANDLORD_CARDS)!;
  for (const [entry, portal] of portals) {
    wayTo(entry);
    const isAlone = (id: string): boolean => [...needs].every(([other, needed]) => portals.get(other) === portal || !needed.has(id));
    give(entry, (id) => (isAlone(id) ? portal : isCommon(id) ? 'portal' : cards.has(id) ? 'cards' : 'homes'));
  }
  const isShared = (id: string): boolean => [...needs.values()].filter((needed) => needed.has(id)).length > 1;
  give(LANDLORD_CARDS, (id) => (isCommon(id) ? 'portal' : isShared(id) ? 'cards' : undefined));

  // Whatever those pages open later must not bring the application along.
  const beside = openedBeside(modules, openers, needs);
  const shared = sharedParts(modules, needs, files);
  const isBeside = ({ users }: Part): boolean => [...users].some((entry) => beside.has(entry));
  for (const part of [...joinParts(shared.filter(isBeside)), ...joinParts(shared.filter((part) => !isBeside(part)))]) {
    const name = part.modules[0]!.replace(`${root}/`, '').replace(/.*node_modules\/|\.\w+$/g, '');
    for (const id of part.modules) files.set(id, name);
  }
  return { steps, files };
}

/** The pages beside the application, with all that they load then or later. */
function openedBeside(modules: Modules, openers: Map<string, string>, needs: Map<string, Set<string>>): Set<string> {
  const beside = new Set([...openers].flatMap(([page, opener]) => (page === opener && page !== APPLICATION ? page : [])));
  for (const entry of beside) {
    for (const id of needs.get(entry) ?? []) modules.get(id)?.dynamicallyImportedIds.forEach((opened) => beside.add(opened));
  }
  return beside;
}

/** What is loaded at the start of a single portal has a file with its name, and so costs no request of its own. All others share one. */
function findPortals(modules: Modules): Map<string, string> {
  const portals = new Map<string, string>();
  const add = (entry: string, portal: string): unknown =>
    portals.set(entry, portal === 'everyone' || (portals.get(entry) ?? portal) !== portal ? 'portal' : portal);
  for (const [id, { code, dynamicallyImportedIds }] of modules) {
    const [, role] = FRAME.exec(id) ?? [];
    if (role) add(id, role);
    for (const { portal, path } of id.endsWith('.lazy-states.ts') ? portalParts(code ?? '') : []) {
      const name = path.replace(/^(\.+\/|@)+/, '');
      add(
        dynamicallyImportedIds.find((other) => other.replace(/\.ts$/, '').endsWith(name))!,
        portal,
      );
    }
  }
  return portals;
}

/** Finds whatever is loaded by itself, first by which of the others, and all that it needs at once. */
function followImports(modules: Modules): { openers: Map<string, string>; needs: Map<string, Set<string>> } {
  const openers = new Map<string, string>();
  for (const [id, { isEntry }] of modules) if (isEntry) openers.set(id, id);
  const needs = new Map<string, Set<string>>();
  for (const entry of openers.keys()) {
    const needed = new Set([entry]);
    for (const id of needed) {
      modules.get(id)?.importedIds.forEach((other) => needed.add(other));
      for (const opened of modules.get(id)?.dynamicallyImportedIds ?? []) if (!openers.has(opened)) openers.set(opened, entry);
    }
    needs.set(entry, needed);
  }
  return { openers, needs };
}

/** The modules without a file that several entries need, those with the same entries together. */
function sharedParts(modules: Modules, needs: Map<string, Set<string>>, files: Plan['files']): Part[] {
  const users = new Map<string, Set<string>>();
  for (const [entry, needed] of needs) {
    for (const id of needed) if (!files.has(id)) users.set(id, (users.get(id) ?? new Set()).add(entry));
  }
  const parts = new Map<string, Part>();
  const partOf = new Map<string, Part>();
  for (const [id, entries] of users) {
    if (entries.size === 1) continue;
    const key = [...entries].join();
    const part = parts.get(key) ?? { modules: [], size: 0, users: entries, imports: new Set() };
    part.modules.push(id);
    part.size += modules.get(id)?.code?.length ?? 0;
    parts.set(key, part);
    partOf.set(id, part);
  }
  for (const [id, part] of partOf) {
    for (const needed of modules.get(id)?.importedIds ?? []) {
      const other = partOf.get(needed);
      if (other && other !== part) part.imports.add(other);
    }
  }
  return [...parts.values()];
}
