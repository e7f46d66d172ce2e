/*
 * Walks through the whole wizard against a local host, from the choice of a year to the finished
 * forms, and checks what is sent and what stays in the browser's storage. A second test covers a
 * reload and leaving halfway, a third the years on offer around the turn of the month. `open` and
 * `begin` bring the screen to its starting point, and the small helpers find fields by their
 * visible labels, so a changed label breaks the tests too.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { TaxFormYearService } from './api/tax-form-year.service';
import { feature } from './tax-forms.lazy-states';

const reports = { name: 'reports', parent: 'app.root', url: '/reports', abstract: true };
const year = 2025;

/**
 * The parent is listed ahead of the feature's own states, which hang below it.
 */
const open = async () =>
  openScreen('/reports/tax-form/wizard', {
    feature: { states: { landlord: [reports, ...feature.states!.landlord!] } },
    host: await localHost(
      ['accounting', 'contacts', 'files', 'geocode', 'leases', 'maintenance', 'messenger', 'properties', 'tax-forms', 'team', 'timeline'],
      'pm',
    ),
  });

// In spring, the last months of the seeds would belong to that year too.
beforeEach(() => {
  // Fakes nothing but `Date`. Timers stay real, as the screen and its harnesses may wait for them.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-20T12:00:00Z') });
  // Vitest calls a function returned from `beforeEach` as the clean-up after the test. `void`
  // keeps it from returning anything.
  return () => void vi.useRealTimers();
});

type Screen = Awaited<ReturnType<typeof open>>;

const type = async (screen: Screen, label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);
const choose = async (screen: Screen, label: string, text: string) => (await screen.get(SelectHarness.with({ label }))).choose(text);

async function fillAddress(screen: Screen): Promise<void> {
  await (await screen.get(GeoHarness)).type('1 Main Street');
  await type(screen, 'City', 'Austin');
  await type(screen, 'State / region', 'TX');
  await type(screen, 'ZIP / Postal code', '78701');
  await choose(screen, 'Country', 'United States');
}

/** Up to the recipients. */
async function begin(role: string): Promise<Screen> {
  const screen = await open();
  await (await screen.get(ChoiceGroupHarness)).choose(role);
  await choose(screen, 'Tax year', `${year} year`);
  await screen.click('Continue');
  // The kind comes before the number: the EIN field exists only once EIN is chosen, and a change
  // of kind empties the number.
  await choose(screen, 'Tax identity type', 'EIN');
  await type(screen, 'Taxpayer ID (EIN)', '74-1234567');
  await fillAddress(screen);
  await screen.click('Continue');
  return screen;
}

it('leads from the choice of a year to forms for all who were paid', async () => {
  const screen = await begin('Service Pro: what they have earned with their work');
  // A single entry means that just one recipient lacks something, and the step cannot be left
  // until that is filled in.
  expect(await screen.texts('[data-test=missing]')).toEqual(['Missing: SSN/EIN, Address']);
  expect(await (await screen.get(ButtonHarness.with({ name: 'Continue' }))).isDisabled()).toBe(true);
  await screen.click('Edit Diego Moreno');
  await type(screen, 'Taxpayer ID (SSN)', '123-45-6789');
  await fillAddress(screen);
  await screen.click('Save');
  expect(await screen.texts('[data-test=missing]')).toEqual([]);
  // Index 1 is the second recipient in the list. The amounts below are therefore those of the ones
  // before and after, Diego Moreno and Omar Reyes.
  await (await screen.all(ButtonHarness.with({ name: 'Leave out' })))[1]!.click();
  expect(await screen.texts('[data-test=left-out]')).toEqual(['Gets no form']);
  await screen.click('Continue');

  const amounts = await screen.all(InputHarness.with({ label: 'Amount' }));
  expect(await Promise.all(amounts.map((amount) => amount.value()))).toEqual(['$1,425.50', '$3,400.00']);
  await amounts[0]!.setValue('1500');
  await screen.click('Continue');
  // From sharing back to the amounts, back to the recipients, and forward to the amounts again.
  // The 1500 typed before has to survive the list being read anew.
  for (const button of ['Back', 'Back', 'Continue']) await screen.click(button);
  expect(await (await screen.get(InputHarness.with({ label: 'Amount' }))).value()).toBe('$1,500.00');
  // One request for the first visit to the recipients, one for the return.
  expect(screen.sent('GET /landlord/tax_forms/recipients')).toHaveLength(2);
  await screen.click('Continue');

  // Omar Reyes has no address yet.
  await (await screen.get(SwitchHarness.with({ label: 'Share Omar Reyes' }))).toggle();
  // Sharing with somebody who has no email opens a modal that asks for it, so the forms are made
  // after its `Save`.
  await screen.click('Create forms');
  await type(screen, 'Omar Reyes', 'omar@mail.test');
  await screen.click('Save');
  expect(await screen.texts('tax-form-files-step tax-form-person strong')).toEqual(['Diego Moreno', 'Omar Reyes']);
  const [sent] = screen.sent('POST /landlord/tax_forms/generate') as { recipients: { amount: number; tax: object }[] }[];
  // Amounts go out as numbers, the typed one as 1500. Taxpayer numbers appear masked but for their
  // last four digits: 123-45-6789 is expected as `***-**-6789`.
  expect(sent!.recipients.map(({ amount, tax }) => [amount, tax])).toEqual([
    [1500, { identity_type: 'ssn', payer_id: '***-**-6789' }],
    [3400, { identity_type: 'ssn', payer_id: '***-**-2041' }],
  ]);
  // Compares all that the storage holds, not one key, so a taxpayer number written under any other
  // key would fail here.
  expect(Object.keys(localStorage).map((key) => localStorage.getItem(key))).toEqual([
    JSON.stringify({ recipient_type: 'professional', year }),
  ]);
  await screen.click('Done');
  // Leaving the wizard destroys its state, which removes the entry from the storage.
  expect([screen.url, localStorage.length]).toEqual(['/reports', 0]);
});

it('finds type and year again after a reload, asks anew for numbers, and forgets all when it is left', async () => {
  // Has to be there before the screen opens, as an earlier visit would have left it.
  localStorage.setItem('tax_form', JSON.stringify({ recipient_type: 'owner', year }));
  const screen = await open();
  expect(await (await screen.get(ChoiceGroupHarness)).chosen()).toEqual(['Owner: the rent of their properties']);
  await screen.click('Continue');
  // The sender is never stored, so after a reload the number has to be typed again.
  expect(await (await screen.get(InputHarness.with({ label: 'Taxpayer ID (SSN)' }))).value()).toBe('');
  await screen.click('Back');
  await (await screen.get(ChoiceGroupHarness)).choose('Service Pro');
  await screen.click('Continue');
  expect(JSON.parse(localStorage.getItem('tax_form')!)).toEqual({ recipient_type: 'professional', year });
  await screen.click('Close');
  expect([screen.url, localStorage.getItem('tax_form')]).toEqual(['/reports/tax-form/purchase', null]);
});

// The two sides of the boundary: on 30 November 2026 the last year is 2025, on 1 December it is
// 2026 itself.
it.each([
  ['11/30', -1],
  ['12/01', 0],
])('on %s offers years up to the one %i years from now', (day, difference) => {
  // Without a time zone the string is read as local time, so the day is the same wherever the test
  // runs.
  vi.setSystemTime(new Date(`${day}/2026 12:00`));
  const years = TestBed.inject(TaxFormYearService).getYearOptions();
  // The first year stays 2020 on both days; just the end of the list moves.
  expect([years[0], years.at(-1)!.key]).toEqual([{ key: 2020, value: '2020 year' }, 2026 + difference]);
});
