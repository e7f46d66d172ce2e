/*
 * Tests the three pure functions behind the import check, without reading any project files. A
 * table puts pairs of paths to `refusal`, small graphs go through `rings`, and a sample source
 * text through `importsIn`. The paths need not exist, since the rules look at nothing but their
 * text.
 */
import { type Import, importsIn, refusal, rings } from './import-rules';

const keys = 'app/features/keys';
const contacts = 'app/features/contacts';

describe('import rules', () => {
  // Without a fourth column an import is static and its target needs no framework. Rows that
  // differ only in that column show what the kind changes: a worker may name the type of a file
  // that needs a framework, as that is erased, while the local API may not even do that. Closed
  // folders of another feature stay closed to `import()` too.
  it.each<[from: string, to: string, allowed: boolean, more?: Partial<Import>]>([
    ['app/core/http/api.ts', 'app/ui/notify/notify.service.ts', false],
    ['app/core/http/api.ts', 'app/shell/start/start.ts', false],
    ['app/ui/map/map.ts', 'app/core/http/api.ts', true],
    ['app/ui/map/map.ts', 'app/shell/start/start.ts', false],
    ['app/shell/start/start.ts', 'app/ui/map/map.ts', true],
    ['app/core/http/api.ts', `${keys}/key/api/key.ts`, true],
    ['app/core/http/api.ts', `${keys}/key/list/key-list.component.ts`, false],
    ['app/ui/map/map.ts', `${keys}/pickers/key-picker.ts`, false],
    ['app/ui/map/map.ts', 'legacy/core/core.module.ts', false],
    ['app/ui/map/map.ts', 'local-api/core/api.ts', false],
    ['app/ui/map/map.ts', 'local-api/testing/test-api.ts', false],
    ['app/core/testing/local-host.ts', 'local-api/testing/test-api.ts', true],
    ['app/shell/portals/landlord/landlord.ts', `${keys}/keys.lazy-states.ts`, true],
    ['app/shell/router/router.ts', `${keys}/keys.lazy-states.ts`, false],
    ['app/bootstrap.ts', 'legacy/core/core.module.ts', true],
    ['app/bootstrap.ts', 'local-api/core/api.ts', false],

    [`${keys}/key/list/list.ts`, `${keys}/key/dialogs/hand.ts`, true],
    [`${keys}/keys.lazy-states.ts`, `${keys}/key/key.module.ts`, false],
    [`${keys}/keys.lazy-states.ts`, `${keys}/key/key.module.ts`, true, { kind: 'dynamic' }],
    [`${keys}/key/list/list.ts`, `${contacts}/contact/api/contact.ts`, true],
    [`${keys}/key/list/list.ts`, `${contacts}/contact/pickers/contact-picker.ts`, true],
    [`${keys}/key/list/list.ts`, `${contacts}/tenant/list/tenant-list.ts`, false],
    [`${keys}/key/list/list.ts`, `${contacts}/tenant/list/tenant-list.ts`, false, { kind: 'dynamic' }],
    [`${keys}/key/list/list.ts`, 'legacy/widgets/tree.ts', false],
    ['app/back-office/users/list.ts', 'app/back-office/plans/list.ts', false],
    [`${keys}/key/api/key.ts`, `${keys}/key/dialogs/hand.ts`, false],
    [`${keys}/key/api/key.ts`, `${keys}/key/dialogs/hand.ts`, true, { kind: 'dynamic' }],
    [`${keys}/key/api/key.ts`, `${contacts}/pickers/contact-picker.ts`, false],

    ['legacy/core/core.module.ts', `${keys}/keys.bridge.ts`, true],
    ['legacy/core/core.module.ts', `${keys}/key/list/list.ts`, false],
    ['workers/token.ts', 'app/core/token/token.ts', true],
    ['workers/token.ts', 'app/core/token/token.service.ts', false, { framework: true }],
    ['workers/token.ts', 'app/core/token/token.service.ts', true, { framework: true, kind: 'type' }],
    ['widgets/listing/main.ts', 'app/core/token/token.ts', false],
    ['local-api/features/keys/keys.ts', `${keys}/key/api/key.ts`, true],
    ['local-api/features/keys/keys.ts', `${keys}/key/api/key.ts`, false, { framework: true, kind: 'type' }],
    ['local-api/features/keys/keys.ts', 'legacy/core/core.module.ts', false],
  ])('%s → %s: %s %o', (from, to, allowed, more = {}) => {
    // Only whether there is a reason is compared, so the wording of the refusals can change
    // freely.
    expect(refusal({ from, to, kind: 'static', ...more }) === undefined).toBe(allowed);
  });

  it('finds each ring once, and none where two paths meet again', () => {
    // `d` is reached through `b` and again through `c`, but is done by then. Only a file that is
    // still open closes a ring.
    expect(rings(new Map(Object.entries({ a: ['b', 'c'], b: ['d'], c: ['d'], d: [] })))).toEqual([]);
    // The walk goes a, b, c and meets the open `b` first, which gives b, c, b. Back in `b` it
    // meets `a`. Starting later from `b` or `c` adds nothing, as both are done.
    expect(rings(new Map(Object.entries({ a: ['b'], b: ['c', 'a'], c: ['b'] })))).toEqual([
      ['b', 'c', 'b'],
      ['a', 'b', 'a'],
    ]);
  });

  it('tells code, types and what is loaded on demand apart', () => {
    // The lines must start at the margin, because static imports are matched only at the beginning
    // of a line. './door' mixes a type with a value, so it has to count as static: one name
    // without `type` is enough to load the file.
    const source = `
import 'zone.js';
import angular, { type IModule } from 'angular';
import type { Key } from './key';
import { type Lock, type Door } from './lock';
import {
  type Lock,
  openDoor,
} from './door';
export * from './all';
const dialog = () => import('./dialog');
type Dialog = typeof import('./dialog-type');
const text = "from 'nowhere'";
`;
    // Compared by path, since `importsIn` lists named imports first, then bare ones, then
    // `import()`. A match for 'nowhere' would be an extra key and fail.
    expect(Object.fromEntries(importsIn(source).map(({ path, kind }) => [path, kind]))).toEqual({
      'zone.js': 'static',
      angular: 'static',
      './key': 'type',
      './lock': 'type',
      './door': 'static',
      './all': 'static',
      './dialog': 'dynamic',
      './dialog-type': 'type',
    });
  });
});
