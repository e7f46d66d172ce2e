/*
 * Places the listing picker in a small form with a preset value, and checks on a local host that
 * the preset home is named and that another one can be chosen.
 */
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { localHost } from '@app/core/testing/local-host';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ListingSelectComponent } from './listing-select.component';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingSelectComponent, ReactiveFormsModule],
  template: `<listing-select label="Listing" [filter]="{ enable_receive_online: true }" [formControl]="listing" />`,
})
class SampleComponent {
  /** Unlisted by now. */
  readonly listing = new FormControl(13);
}

it('offers homes that are on the market, and names a chosen one that has left it', async () => {
  const host = await localHost(['properties', 'files', 'listings', 'screenings', 'leases', 'applications'], 'pm');
  const screen = await openScreen(SampleComponent, { host });
  const picker = await screen.get(PickerHarness);
  // Home 13 is set before anything has been chosen, so its name has to be found by the id alone.
  // The number of the unit is left open.
  expect(await picker.value()).toMatch(/^Harbor Tower, Unit /);
  await picker.choose('Maple Court, Unit 4A');
  expect(await picker.value()).toBe('Maple Court, Unit 4A');
});
