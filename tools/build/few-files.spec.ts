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
    'app/errors.ts app/router.ts node_modules/framework/forms.js then app/features/auth/login/auth-login.module.ts app/keys.ts app/leases.ts app/shell/portals/all-features.ts app/shell/plain/plain-home.component.ts app/shell/portals/portal-start.service.ts legacy/core/all-bridges.ts app/core/workers/worker-clients.ts app/shell/banners/maintenance-mode-socket.service.ts app/features/auth/login/form/auth-login-form.module.ts app/features/dashboard/widgets/home-widgets.component.ts legacy/shells/owner/owner.module.ts legacy/shells/tenant/tenant.module.ts',
  'app/router.ts': '',
  'node_modules/framework/core.js': '',
  'node_modules/framework/forms.js': '',
  'app/features/auth/login/auth-login.module.ts': 'app/field.ts',
  'app/field.ts': '',
  'app/shell/portals/all-features.ts': 'app/news.lazy-states.ts',
  'app/news.lazy-states.ts': 'then app/news.ts app/start-news.ts',
  'app/news.ts': 'app/chart.ts app/headline.ts app/card.ts app/steps.ts',
  'app/chart.ts': '',
  'app/headline.ts': '',
  'app/start-news.ts': '',
  'app/shell/plain/plain-home.component.ts': '',
  'app/core/workers/worker-clients.ts': '',
  'app/shell/banners/maintenance-mode-socket.service.ts': 'app/socket.ts',
  'app/socket.ts': '',
  'app/shell/portals/portal-start.service.ts': 'app/frame.ts',
  'legacy/core/all-bridges.ts': 'app/frame.ts',
  'legacy/shells/owner/owner.module.ts': 'app/frame.ts app/owned.ts',
  'legacy/shells/tenant/tenant.module.ts': 'app/frame.ts',
  'app/features/dashboard/widgets/home-widgets.component.ts': 'app/card.ts app/leases-card.ts app/figure.ts',
  'app/features/auth/login/form/auth-login-form.module.ts': 'app/field.ts app/steps.ts app/password.ts',
  'app/steps.ts': '',
  'app/password.ts': '',
  'app/card.ts': '',
  'app/leases-card.ts': '',
  'app/figure.ts': '',
  'app/owned.ts': '',
  'app/frame.ts': 'app/router.ts',
  'app/keys.ts': 'app/field.ts app/list.ts app/menu.ts app/key.ts',
  'app/leases.ts': 'app/list.ts app/menu.ts app/chart.ts app/figure.ts',
  'app/list.ts': 'app/menu.ts',
  'app/menu.ts': '',
  'app/key.ts': '',
};

const code: Record<string, string> = {
  'app/news.lazy-states.ts': `export const feature = {
    shellPieces: { home: { owner: [() => import('./news')] } },
    startSteps: { everyone: [() => import('./start-news')] },
  };`,
};

const plan = (files: Record<string, string>) =>
  planFiles(
    new Map(
      Object.entries(files).map(([name, imports]) => {
        const [now = [], later = []] = imports.split('then').map((names) => names.split(' ').filter(Boolean).map(pathOf));
        return [pathOf(name), { isEntry: name.endsWith('.html'), code: code[name] ?? '', importedIds: now, dynamicallyImportedIds: later }];
      }),
    ),
  ).files;

it.each([
  ['what other pages need as well apart from all frameworks', 'app/company.ts', 'everywhere'],
  ['the frameworks of the first visit together', 'node_modules/framework/forms.js', 'frameworks'],
  ['what is needed before and after the start with it', 'app/notice.ts', 'everywhere'],
  ['the steps to the sign-in page together', 'app/router.ts', 'start'],
  ['the parts of the sign-in page with them', 'app/field.ts', 'start'],
  ['what the sign-in page loads later apart from all that needs an account', 'app/socket.ts', 'afterwards'],
  ['what all roles need together', 'app/frame.ts', 'portal'],
  ['what a feature starts with for everybody there', 'app/start-news.ts', 'portal'],
  ['the frame of a role for itself', 'app/owned.ts', 'owner'],
  ['what a feature puts into that frame with it', 'app/news.ts', 'owner'],
  ['whatever that needs besides with it', 'app/headline.ts', 'owner'],
  ['what it shares with screens where landlords need not wait for it', 'app/chart.ts', 'homes'],
  ['what asks for the password from waiting for homes', 'app/steps.ts', 'portal'],
  ['what the cards of a landlord share with the homes of others apart from all else there', 'app/card.ts', 'cards'],
  ['what they share with screens with it', 'app/figure.ts', 'cards'],
  ['what they alone need with them', 'app/leases-card.ts', undefined],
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

it('keeps what a page beside the application opens later free of the application', () => {
  const files = plan({
    ...release,
    'pages/waiting.ts': 'app/company.ts then widgets/map.ts',
    'widgets/map.ts': 'widgets/query.ts',
    'widgets/query.ts': '',
    'app/keys.ts': `${release['app/keys.ts']} widgets/query.ts`,
  });
  expect(files.get(pathOf('widgets/query.ts'))).not.toBe(files.get(pathOf('app/menu.ts')));
});
