/*
 * Runs `loadAhead` on two made-up features. Their loaders only write their names into `loaded`, so
 * it shows both what was chosen and in which order.
 */
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { lazyStates } from '@app/core/portals/lazy-states';
import { loadAhead } from './load-ahead';

const loaded: string[] = [];
const page = (name: string) => ({ name, loadComponent: async () => void loaded.push(name) as never });

/**
 * Both features share a group, so `homes` with place 1 leads it and `keys` with place 2 is left
 * out. The `edit` state is there to be passed over.
 */
function featureOf(name: string, place: number): Feature {
  const states = ['list', 'view', 'edit'].map((part) => page(`${name}.${part}`));
  return {
    states: { landlord: [lazyStates(name, `/${name}`, async () => ({ states }))] },
    navigation: { landlord: [{ group: NavigationMainGroup.Portfolio, place, label: name, route: `/${name}` }] },
  };
}
const features = [featureOf('homes', 1), featureOf('keys', 2)];

afterEach(() => {
  loaded.length = 0;
  vi.unstubAllGlobals();
});

it.each([
  ['the first list of a group with its records', { onLine: true }, ['homes.list', 'homes.view']],
  ['nothing on a line that saves data', { onLine: true, connection: { saveData: true } }, []],
])('brings %s', async (_what, navigator, expected) => {
  vi.stubGlobal('navigator', navigator);
  await loadAhead(features, 'landlord', new AbortController().signal);
  expect(loaded).toEqual(expected);
});

it('stops when the page is left', async () => {
  // The signal is aborted from the start: the states are still read, but the check before the
  // first component ends the run.
  await loadAhead(features, 'landlord', AbortSignal.abort());
  expect(loaded).toEqual([]);
});
