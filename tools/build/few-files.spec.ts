import { resolve } from 'node:path';
import { planFiles } from './few-files';

const root = resolve(import.meta.dirname, '../..');
const pathOf = (name: string): string => `${root}/${name}`;

/** What each file imports; what stands after "then" is loaded later. */
const release: Record<string, string> = {
  'pages/index.html': 'app/main.ts',
  'pages/phone.html': 'app/shell/mobile/phone.ts',
  'app/shell/mobile/phone.ts': 'app/company.ts app/camera.ts',
  'app/camera.ts': '',
  'pages/waiting.html': 'pages/waiting.ts',
  'pages/waiting.ts': 'app/company.ts',
  'app/main.ts': 'app/company.ts app/notice.ts then app/bootstrap.ts',
  'app/company.ts': '',
  'app/bootstrap.ts': 'app/errors.ts node_modules/framework/core.js then app/start.ts',
  'app/errors.ts': 'app/notice.ts',
  'app/notice.ts': '',
  'app/start.ts':
    'app/errors.ts app/router.ts node_modules/framework/forms.js then app/features/auth/login/auth-login.module.ts app/keys.ts app/leases.ts app/shell/portals/all-features.ts app/shell/plain/plain-home.component.ts app/features/account-setup/on-boarding-pieces.ts app/shell/portals/portal-start.service.ts app/ui/lists/saved-lists.ts legacy/core/all-bridges.ts legacy/shells/owner/owner.module.ts',
  'app/router.ts': '',
  'node_modules/framework/core.js': '',
  'node_modules/framework/forms.js': '',
  'app/features/auth/login/auth-login.module.ts': 'app/field.ts',
  'app/field.ts': '',
  'app/shell/portals/all-features.ts': '',
  'app/shell/plain/plain-home.component.ts': '',
  'app/features/account-setup/on-boarding-pieces.ts': '',
  'app/shell/portals/portal-start.service.ts': 'app/frame.ts',
  'app/ui/lists/saved-lists.ts': '',
  'legacy/core/all-bridges.ts': 'app/frame.ts',
  'legacy/shells/owner/owner.module.ts': 'app/frame.ts',
  'app/frame.ts': 'app/router.ts',
  'app/keys.ts': 'app/field.ts app/list.ts app/menu.ts app/key.ts',
  'app/leases.ts': 'app/list.ts app/menu.ts',
  'app/list.ts': 'app/menu.ts',
  'app/menu.ts': '',
  'app/key.ts': '',
};

const plan = (files: Record<string, string>) =>
  planFiles(
    new Map(
      Object.entries(files).map(([name, imports]) => {
        const [now = [], later = []] = imports.split('then').map((names) => names.split(' ').filter(Boolean).map(pathOf));
        return [pathOf(name), { isEntry: name.endsWith('.html'), code: '', importedIds: now, dynamicallyImportedIds: later }];
      }),
    ),
  ).files;

it.each([
  ['what other pages need as well apart from all frameworks', 'app/company.ts', 'everywhere'],
  ['the frameworks of the first visit together', 'node_modules/framework/forms.js', 'frameworks'],
  ['what is needed before and after the start with it', 'app/notice.ts', 'everywhere'],
  ['the steps to the sign-in page together', 'app/router.ts', 'start'],
  ['the parts of the sign-in page with them', 'app/field.ts', 'start'],
  ['what all roles need together', 'app/frame.ts', 'portal'],
  ['what a single screen needs with that screen', 'app/key.ts', undefined],
  ['what the phone apps need away from the web', 'app/camera.ts', undefined],
])('keeps %s', (_what, file, expected) => {
  expect(plan(release).get(pathOf(file))).toBe(expected);
});

it('joins what the same screens need', () => {
  const files = plan(release);
  expect(files.get(pathOf('app/list.ts'))).toBeTruthy();
  expect(files.get(pathOf('app/list.ts'))).toBe(files.get(pathOf('app/menu.ts')));
});

it('says when nothing leads to the sign-in page any more', () => {
  expect(() => plan({ ...release, 'app/start.ts': '' })).toThrow('Nothing leads to');
});
