/*
 * Tests both trackers through their screens, against a local host with test data, and two chart
 * helpers directly. The screen tests go through the address, the pickers and the buttons as a user
 * would, which covers the shared form and page classes along the way. The helper tests use small
 * hand-made input whose sums can be checked by eye.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { AmortizationRow } from '../api/amortization';
import { feature } from '../reports.lazy-states';
import { ReportChartImageHelper } from '../shared/report-chart-image.helper';
import { generateAmortizationChartsData } from './amortization-charts-data';

const open = async (path: string) => {
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  return openScreen(path, {
    feature,
    host: await localHost(['accounting', 'contacts', 'exports', 'files', 'leases', 'properties', 'reports'], 'pm'),
  });
};
type Screen = Awaited<ReturnType<typeof open>>;

/**
 * Reads text inputs in page order, as they are displayed; pickers and selects are not among them.
 */
const valuesOf = async (screen: Screen) => Promise.all((await screen.all(InputHarness)).map((field) => field.value()));
const results = (screen: Screen) => screen.texts('[data-test=summary] widget-stats-description');

it('fills the form with a loan of a property, and shows how it is paid back', async () => {
  const screen = await open('/reports/amortization');
  // A loan can't be chosen before its property.
  expect(await (await screen.get(SelectHarness.with({ label: 'Property loan information' }))).isDisabled()).toBe(true);
  // Used again after clearing, to show that the same choice fills the form a second time.
  const choose = async () => {
    await (await screen.get(PickerHarness.with({ label: 'Property' }))).choose('Maple Court');
    await (await screen.get(SelectHarness.with({ label: 'Property loan information' }))).choose('New roof');
  };
  await choose();
  expect(screen.url).toMatch(/^\/reports\/amortization\?property_id=102&loan_id=\d+$/);
  expect(await valuesOf(screen)).toEqual(['8', '$90,000.00', '6.1']);

  await screen.click('Calculate');
  // A term of 8 gives 96 monthly payments. Principal and interest add up to 113,962.98, which is
  // 54 cents less than 96 times 1,187.12.
  expect(await results(screen)).toEqual(['$1,187.12', '96', 'Jun 01, 2031', '$90,000.00', '$23,962.98']);
  // The last payment has to leave a balance of exactly zero.
  expect((await screen.texts('#amortizationTable tbody tr:not(.heading)')).at(-1)).toMatch(/\$0\.00$/);

  await (await screen.get(ButtonHarness.with({ name: 'Clear', ancestor: 'tracker-buttons' }))).click();
  // Clearing empties the address along with the fields and the results. If the ids stayed in the
  // address, choosing the same loan again would change nothing and the fields would remain empty.
  expect([screen.url, await results(screen), await valuesOf(screen)]).toEqual(['/reports/amortization', [], ['', '', '']]);
  await choose();
  expect(await valuesOf(screen)).toEqual(['8', '$90,000.00', '6.1']);
});

it('keeps what was typed for a property without a purchase, and refuses land that is worth more than all of it', async () => {
  const screen = await open('/reports/depreciation?property_id=102');
  expect(await valuesOf(screen)).toEqual(['$2,600,000.00', '$550,000.00']);
  const price = await screen.get(InputHarness.with({ label: 'Purchase price' }));
  // Typed by hand, to tell it apart from the 2,600,000 that came from the record.
  await price.setValue('500000');
  await (await screen.get(PickerHarness.with({ label: 'Property' }))).choose('Oak House');
  // Oak House brings no purchase, so both the typed price and the land value of the former
  // property stay.
  expect(await valuesOf(screen)).toEqual(['$500,000.00', '$550,000.00']);

  await screen.click('Calculate');
  const land = await screen.get(InputHarness.with({ label: 'Land value' }));
  // Land of 550,000 exceeds the price of 500,000, so the field shows its error and no result
  // appears.
  expect([await land.errorText(), await results(screen)]).toEqual(["The land can't be worth more than the price", []]);
  // Only the price changes, yet the error on the land value has to go, or the calculation would
  // stay blocked.
  await price.setValue('650000');
  await screen.click('Calculate');
  // What is written off is 650,000 less 550,000; those 100,000 over 27.5 years come to 3,636.36 a
  // year.
  expect((await results(screen))[2]).toBe('$3,636.36');
});

it('adds up the payments of each year, and takes what is left from its last one', () => {
  const row = (paymentYear: number, interest: number, principal: number, endingBalance: number) =>
    ({ paymentYear, interest, principal, endingBalance }) as AmortizationRow;
  // The later year comes first on purpose, as the result is expected in order of years.
  const rows = [row(2025, 4.05, 95.95, 713.58), row(2024, 5, 95, 905), row(2024, 4.53, 95.47, 809.53)];
  const { balance, payment } = generateAmortizationChartsData(rows);
  // Payments are sums within a year: 5 and 4.53 make 9.53 of interest in 2024, and 95 and 95.47
  // make 190.47 of principal.
  expect(payment).toMatchObject({
    axisPoints: ['x', '2024', '2025'],
    data: [
      ['Interest', 9.53, 4.05],
      ['Principal', 190.47, 95.95],
    ],
  });
  // Interest and principal run on from year to year here: 9.53 plus 4.05 is 13.58, and 190.47 plus
  // 95.95 is 286.42. The ending balance isn't summed; 2024 shows 809.53, that of its second row.
  expect(balance.data).toEqual([
    ['Interest', 9.53, 13.58],
    ['Principal', 190.47, 286.42],
    ['Ending balance', 809.53, 713.58],
  ]);
});

it('puts readable pictures in the place of charts, and skips those that are not there', () => {
  const container = document.createElement('div');
  // The euro sign lies outside Latin-1, which btoa can't encode directly, so it shows whether the
  // text survives the encoding.
  container.innerHTML = '<div id="paid"><svg xmlns="http://www.w3.org/2000/svg"><text>€ 5</text></svg></div>';
  const [image] = ReportChartImageHelper.generateQualityChart(container, ['missing', 'paid']).querySelectorAll('img');
  // atob gives one character per byte, so the bytes are collected first and then decoded as UTF-8.
  const bytes = Uint8Array.from(atob(image!.src.split(',')[1]!), (letter) => letter.charCodeAt(0));
  // The chart itself is gone from the container, which is why chartPicture passes in a copy.
  expect([container.querySelector('#paid'), new TextDecoder().decode(bytes)]).toEqual([null, expect.stringContaining('€ 5')]);
});
