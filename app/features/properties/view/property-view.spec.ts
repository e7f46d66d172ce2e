import { documentOf, refusal } from '@app/core/testing/played-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { PropertyType } from '../api/property-terms';
import { feature } from '../properties.lazy-states';

const meta = { id: 1, units_count: 0, occupied_units_count: 0 };
const property = (id: number, name: string) =>
  documentOf({ id, name, type: PropertyType.Multi, meta, gallery: [], files: [], amenities: [], custom_amenities: [] });
const maple = property(102, 'Maple Court');

const names = '[data-test=property-name]';

it('never shows a slow answer in the page of another property', async () => {
  let answer!: (document: object) => void;
  const slow = new Promise((resolve) => (answer = resolve));
  const answers = { 'GET /property/101': () => slow, 'GET /property/102': maple, 'GET /property/102/finances': [] };
  const opening = openScreen('/property/102/view/profile', { feature, answers });
  const screen = await opening;
  void screen.goTo('/property/101/view/profile');
  await new Promise((resolve) => setTimeout(resolve, 50));
  await Promise.race([screen.goTo('/property/102/view/profile'), new Promise((resolve) => setTimeout(resolve, 500))]);
  answer(property(101, 'Oak House'));
  expect(await screen.texts(names)).toEqual(['Maple Court']);
});

describe('the paints of a property', () => {
  const paints = [
    { id: '7', color: 'Ivory', description: null },
    { id: '9', color: 'Slate', description: null },
  ];
  const open = (save: () => unknown) => {
    const specs = () => documentOf({ id: 102, name: 'Maple Court', paints: current.value, doors: [], floors: [] });
    const current: { value: object[] } = { value: paints };
    const host = {
      'GET /property/102': ({ params }: { params: { get(name: string): string | null } }) =>
        params.get('fields[property]')?.includes('paints') ? specs() : maple,
      'PUT /property/102/specs': ({ body }: { body: { paints: object[] } }) => {
        const answer = save();
        if (!answer) current.value = body.paints.map((paint, index) => ({ id: 20 + index, ...paint }));
        return answer ?? {};
      },
    };
    return openScreen('/property/102/view/specs', { feature, answers: host });
  };

  it('are sent whole, and shown once the host has accepted them', async () => {
    let isRefused = true;
    const screen = await open(() => isRefused && refusal(422, { errors: { 'paints.1.color': ['No such color'] } }));
    const colors = () => screen.texts('[data-test=paints] unit-specs-card header dd:first-of-type');
    document.querySelectorAll<HTMLElement>('[data-test=paints] [data-test=edit-record]')[1]!.click();
    const color = await screen.get(InputHarness.with({ label: 'Color' }));
    await color.setValue('Sky');
    await screen.click('Update');
    expect(await color.errorText()).toBe('No such color');
    expect((await colors()).join()).not.toContain('Sky');

    isRefused = false;
    await screen.click('Update');
    expect(screen.sent('PUT /property/102/specs').at(-1)).toEqual({ paints: [paints[0], { ...paints[1], color: 'Sky' }] });
    expect((await colors()).join()).toContain('Sky');
  });

  it('go one by one', async () => {
    const screen = await open(() => undefined);
    document.querySelector<HTMLElement>('[data-test=paints] [data-test=remove-record]')!.click();
    await (await screen.get(ConfirmHarness)).confirm();
    expect(await screen.texts('[data-test=paints] unit-specs-card h3')).toEqual(['Paint 1']);
    expect(screen.sent('PUT /property/102/specs')).toEqual([{ paints: [paints[1]] }]);
  });
});

it.each([
  ['landlord', '/property/102/view/profile', ['Profile', 'Specifications', 'Financials', 'Utilities']],
  ['pm', '/property/102/view/owners', ['Profile', 'Specifications', 'Owners', 'Financials', 'Utilities']],
] as const)('shows the owners to property managers alone: a %s gets %s', async (user, end, tabs) => {
  const screen = await openScreen('/property/102/view/owners?redirectUrl=/units', {
    feature,
    user,
    answers: { 'GET /property/102': maple, 'GET /property/102/finances': [], 'GET /property/owners': documentOf([]) },
  });
  expect([screen.url, await screen.texts('[role=tab]')]).toEqual([`${end}?redirectUrl=%2Funits`, tabs]);
  await screen.goTo('/property/102/view/specs?redirectUrl=/units');
  await screen.goTo('/property/102/view/owners?redirectUrl=/units');
  expect(screen.url).toBe(`${end}?redirectUrl=%2Funits`);
});

it('never shows the owners that were saved for one property in the page of another', async () => {
  const owner = (name: string) => ({ owner_id: 1, ownership: 100, user: { id: 1, name } });
  const owned = (id: number, owners: object[]) =>
    documentOf({ id, name: 'House', type: PropertyType.Multi, meta, owners, gallery: [], files: [] });
  let answer!: (saved: object) => void;
  const screen = await openScreen('/property/102/view/owners', {
    feature,
    user: 'pm',
    answers: {
      'GET /property/101': owned(101, [owner('Henry')]),
      'GET /property/102': owned(102, [owner('Grace')]),
      'GET /property/owners': documentOf([]),
      'PUT /property/102/owners': () => new Promise((resolve) => (answer = resolve)),
    },
  });
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  document.querySelector<HTMLElement>('[data-test=owners-assigned] button')!.click();
  await screen.texts();
  document.querySelector<HTMLElement>('property-owners-form [data-test=save]')!.click();
  await wait(50);
  void screen.goTo('/property/101/view/owners');
  await wait(300);
  answer({ owners: [owner('Grace')] });
  await wait(50);
  expect(await screen.texts('[data-test=owner-name]')).toEqual(['Henry']);
});
