import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import type { ApiOptions } from '@app/core/http/api.service';
import { FileUrlService } from '../../services/media/file-url.service';
import { AddressFormModel } from './address-form.model';
import { AddressFormatter } from './address-formatter';
import { AddressShortPipe } from './address-short.pipe';
import { AddressPipe } from './address.pipe';
import { GeoAddressFormModel } from './geo-address-form.model';
import { GeoGroupControlComponent } from './geo-group-control.component';
import { GeoApi } from './geo.api';
import { GeoComponent } from './geo.component';
import { GeoHarness } from './testing/geo.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GeoComponent, ReactiveFormsModule],
  template: '<form [formGroup]="form"><geo formControlName="line1" fieldnameZip="code" [parentFormGroup]="form" /></form>',
})
class TestAddressComponent {
  /**
   * The keys `line1` and `code` are not among those `GeoComponent` fills by itself. The street
   * arrives through the control the field is bound to, the postal code through `fieldnameZip`.
   */
  readonly form = new FormGroup({ line1: new FormControl(''), city: new FormControl(''), code: new FormControl('') });
}

const place = { street_number: '12', street_name: 'Maple Street', locality: 'Austin', postal_code: '78704', state_code: 'TX' };

async function setUp() {
  // The resolver of each request by its query or place id. A key appears as soon as a request is
  // made, so the keys also tell which searches have started.
  const answers = new Map<string, (answer: unknown) => void>();
  const ask = ({ params }: ApiOptions) => {
    // A search carries `query` and a lookup carries `place_id`, so one function can answer for
    // both methods.
    const { query, place_id } = params as Record<string, string>;
    return new Promise((resolve) => answers.set((query ?? place_id)!, resolve));
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: GeoApi, useValue: { autocomplete: ask, getPlace: ask } },
      { provide: FileUrlService, useValue: { getImageUrl: (path: string) => path } },
    ],
  });
  const fixture = TestBed.createComponent(TestAddressComponent);
  const field = await TestbedHarnessEnvironment.loader(fixture).getHarness(GeoHarness);
  // The id differs from the query, so that 'maple' and its place 'of maple' keep separate
  // resolvers. The name has bold markup, which the harness must read back as plain text.
  const suggest = (query: string) => answers.get(query)!([{ place_id: `of ${query}`, name: `<b>${query}</b>` }]);
  return { answers, field, form: fixture.componentInstance.form, suggest };
}

it('searches from three characters on, and fills the fields of the chosen address', async () => {
  const { answers, field, form, suggest } = await setUp();
  // Two characters are below the minimum of three, so no request may be made.
  await field.type('12');
  expect([...answers.keys()]).toEqual([]);
  await field.type('12 maple');
  expect([...answers.keys()]).toEqual(['12 maple']);
  suggest('12 maple');
  expect(await field.suggestions()).toEqual(['12 maple']);
  await field.choose(0);
  answers.get('of 12 maple')!(place);
  expect(await field.value()).toBe('12 Maple Street');
  // The place has a state too, but this form has no such key and `patchValue` passes over it.
  expect([form.value, form.dirty]).toEqual([{ line1: '12 Maple Street', city: 'Austin', code: '78704' }, true]);

  await field.type('1 harbour');
  suggest('1 harbour');
  await field.choose(0);
  // This place has no postal code. The 78704 of the first address must give way to an empty
  // string, not stay beside the new city.
  answers.get('of 1 harbour')!({ street_number: '1', street_name: 'Harbour Road', locality: 'Cork' });
  expect(await field.value()).toBe('1 Harbour Road');
  expect(form.value).toStrictEqual({ line1: '1 Harbour Road', city: 'Cork', code: '' });
});

it('an answer that comes late changes nothing', async () => {
  const { answers, field, form, suggest } = await setUp();
  await field.type('maple');
  await field.type('oak avenue');
  // The newer search is answered first and the older one after it. The older one was dropped when
  // the second text was typed, so its answer must not replace the list.
  suggest('oak avenue');
  suggest('maple');
  expect(await field.suggestions()).toEqual(['oak avenue']);

  await field.choose(0);
  // Typing again drops the lookup that is still pending. Its answer then never reaches `fill`, and
  // the city stays empty.
  await field.type('elsewhere');
  answers.get('of oak avenue')!(place);
  expect([await field.value(), form.value.city]).toEqual(['elsewhere', '']);
});

it('a required address is complete once its visible fields are', () => {
  const { formGroup } = new GeoAddressFormModel(null, true);
  const fixture = TestBed.createComponent(GeoGroupControlComponent);
  fixture.componentRef.setInput('parentFormGroup', new FormGroup({ address: formGroup }));
  // The component starts listening to the group in an effect that runs here. Without this call the
  // patch below would not update `formatted_address`, and that required control would keep the
  // group invalid.
  fixture.detectChanges();
  expect(formGroup.valid).toBe(false);
  formGroup.patchValue({ street_address: '1 Oak Avenue', city: 'Austin', state: 'TX', zip: '78704', country: 'US' });
  expect([formGroup.valid, formGroup.value.formatted_address]).toEqual([true, '1 Oak Avenue, Austin, TX 78704, US']);
});

// The rows are computed while the tests are being collected, before any of them runs, so these
// calls must work without `TestBed`. A city and state without a street give an empty text in the
// first row, while the pipes show a dash when they have nothing to print.
it.each([
  [AddressFormatter.getFormatted({ city: 'Austin', state: 'TX' }), ''],
  [
    AddressFormatter.getFormatted({ street_address: '1 Oak Avenue', city: 'Boise', state: 'ID', country: 'US' }),
    '1 Oak Avenue, Boise, ID, US',
  ],
  [new AddressFormModel({ line1: '1 Oak Avenue', postal_code: '78704' }).formGroup.value.formatted_address, '1 Oak Avenue, ,  78704, '],
  [AddressPipe.transform(null), '—'],
  [AddressPipe.transform({}), '—'],
  [
    AddressPipe.transform({ address1: '1 Oak Avenue', address2: '4A', city: 'Austin', state: 'TX', zip: '78704' }),
    '1 Oak Avenue, Austin, TX 78704, 4A',
  ],
  [AddressPipe.transform({ address1: '1 Oak Avenue', city: 'Austin', zip: '78704' }, true), 'Austin, 78704'],
  [AddressPipe.transform({ address2: '4A' }), '4A'],
  [AddressShortPipe.transform({ zip: '78704', address1: '1 Oak Avenue', city: 'Austin' }), '78704, Austin'],
  [AddressShortPipe.transform({ address1: '1 Oak Avenue' }), '—'],
])('an address reads "%s"', (text, expected) => {
  expect(text).toBe(expected);
});
