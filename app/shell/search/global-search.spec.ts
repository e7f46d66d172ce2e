import { type Answers, refusal } from '@app/core/testing/played-host';
import { ContactGlobalSearchConfig } from '@app/features/contacts/contact/api/contact-global-search-config';
import { PropertyGlobalSearchConfig } from '@app/features/properties/api/property-global-search-config';
import { ReportGlobalSearchConfig } from '@app/features/reports/api/report-global-search-config';
import { openScreen } from '@app/ui/testing/open-screen';
import type { GlobalSearchAnswer, GlobalSearchItem } from './global-search';
import { LandlordGlobalSearchComponent } from './landlord-global-search.component';

const item = (title: string, more: Partial<GlobalSearchItem> = {}): GlobalSearchItem => ({
  type: 'properties',
  system_type: 'property',
  relation_id: 1,
  main_search: title,
  title,
  description: '1 Oak Road',
  ...more,
});
const smith = item('John Smith', { type: 'contacts', system_type: 'tenant', relation_id: 7 });

const page = (list: GlobalSearchItem[], current_page = 1, last_page = 1): GlobalSearchAnswer => ({
  list,
  pagination: { current_page, last_page, total: last_page > 1 ? 4 : list.length },
});

async function open(answers: Answers) {
  const screen = await openScreen(LandlordGlobalSearchComponent, { answers: { 'POST /landlord/search/statistics': {}, ...answers } });
  const field = document.querySelector<HTMLInputElement>('[data-test=global-search]')!;
  const type = (text: string) => {
    field.focus();
    field.value = text;
    field.dispatchEvent(new Event('input'));
  };
  const press = (key: string) =>
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));
  const results = () => screen.texts('global-search-results');
  const rows = () => screen.texts('global-search-list .lines');
  return { screen, field, type, press, results, rows };
}

it('asks once for what was typed last, from three characters on', async () => {
  const { screen, type, results, rows } = await open({ 'GET /landlord/search': page([smith]) });
  type('sm');
  expect(await results()).toEqual(['Type at least 3 characters.']);
  for (const text of ['smi', 'smit', 'smi ']) type(text);
  expect(await rows()).toEqual(['John Smith']);
  for (const text of ['smit', 'smi']) type(text);
  await rows();
  expect(screen.sent('GET /landlord/search')).toEqual([{ q: 'smi', limit: '10' }]);
});

it('shows titles as they are written, and of the markup of the host only what it has marked', async () => {
  const highlight = { title: ['1 &lt;Oak&gt; <b>Smi</b>th<img src="x">'], description: ['<b>Smi</b>th Road'] };
  const { type, rows } = await open({ 'GET /landlord/search': page([item('<b>Smith</b>'), item('', { highlight })]) });
  type('smi');
  expect(await rows()).toEqual(['<b>Smith</b>', '1 <Oak> SmithSmith Road']);
  expect([...document.querySelectorAll('global-search-list .match')].map(({ textContent }) => textContent)).toEqual(['Smi', 'Smi']);
  expect(document.querySelector('global-search-list img')).toBeNull();
});

it('an answer to what was asked before changes nothing', async () => {
  const late: ((answer: GlobalSearchAnswer) => void)[] = [];
  const wait = () => new Promise<GlobalSearchAnswer>((resolve) => late.push(resolve));
  const { screen, type, rows } = await open({
    'GET /landlord/search?q=smi&limit=10': wait,
    'GET /landlord/search?q=smith&limit=10': page([smith], 1, 2),
    'GET /landlord/search?q=smith&limit=11': wait,
    'GET /landlord/search?q=oak&limit=10': page([item('Oak House')]),
  });
  type('smi');
  await vi.waitFor(() => expect(screen.sent('GET /landlord/search')).toHaveLength(1));
  type('smith');
  expect(await rows()).toEqual(['John Smith']);
  document.querySelector<HTMLElement>('global-search-list button')!.click();
  type('oak');
  await vi.waitFor(() => expect(screen.sent('GET /landlord/search')).toHaveLength(4));
  for (const answer of late) answer(page([item('Late')], 2, 2));
  expect(await rows()).toEqual(['Oak House']);
});

it('says that the host has failed, and goes on with the next letter', async () => {
  let status = 500;
  const { screen, type, results, rows } = await open({
    'GET /landlord/search': () => (status === 200 ? page([smith]) : refusal(status)),
  });
  type('smi');
  expect(await results()).toEqual(["The search doesn't answer.Try again"]);
  await screen.click('Try again');
  expect(await results()).toEqual(["The search doesn't answer.Try again"]);
  status = 200;
  type('smit');
  expect(await rows()).toEqual(['John Smith']);
});

it('adds further pages to their groups, and tells the host once which match was chosen', async () => {
  const { screen, field, type, press, rows } = await open({
    'GET /landlord/search': page([item('Smith House'), smith], 1, 2),
    'GET /landlord/search?q=smi&limit=12': page([
      item('Smith House'),
      smith,
      item('Smithy', { relation_id: 2 }),
      item('Goldsmith Hall', { relation_id: 3 }),
    ]),
  });
  type('smi');
  await rows();
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowDown']) press(key);
  (document.activeElement as HTMLElement).click();
  expect(await rows()).toEqual(['Smith House', 'Smithy', 'Goldsmith Hall', 'John Smith']);
  expect(await screen.texts('global-search-list h3')).toEqual(['Properties', 'Contacts']);
  expect(document.activeElement?.textContent?.trim()).toBe('Smithy');

  press('ArrowDown');
  (document.activeElement as HTMLElement).click();
  await screen.texts();
  expect(screen.url).toBe('/property/3/view/profile');
  expect(screen.sent('POST /landlord/search/statistics')).toEqual([
    { type: 'properties', index: 2, q: 'smi', relation_id: 3, items_count: 4 },
  ]);
  expect([field.value, await rows()]).toEqual(['', []]);
});

it('Enter opens the first match', async () => {
  const { screen, type, press, rows } = await open({ 'GET /landlord/search': page([item('Oak House'), smith]) });
  type('oak');
  press('Enter');
  await rows();
  press('Enter');
  await screen.texts();
  expect(screen.url).toBe('/property/1/view/profile');
});

it('"/" leads to the field, Escape empties and closes it', async () => {
  const { screen, field, type, press, results } = await open({});
  press('/');
  expect(document.activeElement).toBe(field);
  type('sm');
  expect(await results()).toHaveLength(1);
  press('Escape');
  expect([await results(), field.value, document.activeElement]).toEqual([[], '', document.body]);
  expect(screen.sent('GET /landlord/search')).toEqual([]);
});

const search = { ...ContactGlobalSearchConfig, ...PropertyGlobalSearchConfig, ...ReportGlobalSearchConfig };

it.each<[type: GlobalSearchItem['type'], system_type: string, url: string]>([
  ['contacts', 'tenant', '/users/tenants/1/view'],
  ['contacts', 'professional', '/users/professionals/1/view'],
  ['contacts', 'owner', '/users/owners/1/view'],
  ['properties', 'property', '/property/1/view/profile'],
  ['properties', 'unit', '/units/1/property/9/view/profile'],
  ['reports', 'online_payments', '/reports/generate/reconciliation'],
  ['reports', 'property_marketing', '/reports/rentrange/purchase'],
])('%s of the kind %s lead to %s', (type, system_type, url) => {
  expect(search[type]!.url(item('', { type, system_type, relation_item: { id: 9 } }))).toBe(url);
});

it.each(['contacts', 'reports'] as const)('%s of an unknown kind have no page', (type) => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  expect(search[type]!.url(item('', { type, system_type: 'client' }))).toBe('');
  expect(error).toHaveBeenCalledWith(expect.stringContaining(' "client" subtype logic defined for GS.'));
});
