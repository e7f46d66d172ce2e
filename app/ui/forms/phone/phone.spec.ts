/*
 * Tests the phone fields through a harness, as a user would type and click, and the pipe and the
 * service by direct calls. A small host component carries three fields with different country
 * settings, and `setUp` prepares it for a user of a given country. The test of additional phones
 * works on one group from start to end, so its steps depend on their order.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { Country } from '@app/core/model/country';
import { FileUrlService } from '../../services/media/file-url.service';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormValidators } from '../validation/validators/form-validators';
import { AdditionalPhoneComponent } from './additional-phone.component';
import { PhoneComponent } from './phone.component';
import { PhoneMaskPipe } from './phone-mask.pipe';
import { PhoneService } from './phone.service';
import { PicklinePhoneComponent } from './pickline-phone.component';
import { PhoneHarness } from './testing/phone.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklinePhoneComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <pickline-phone name="own" validationField [formControl]="own" />
    <pickline-phone name="british" [defaultCountry]="Country.UnitedKingdom" [formControl]="british" />
    <pickline-phone name="american" validationField [allowedCountry]="Country.USA" [formControl]="american" />
  `,
})
class TestPhonesComponent {
  protected readonly Country = Country;
  /**
   * Starts with a British number, so that the first display can be checked before anything is
   * typed.
   */
  readonly own = new FormControl('442079460958', FormValidators.phoneNumber());
  readonly british = new FormControl('');
  /**
   * Has no validator of its own, so the error expected below for a British number comes from the
   * field and its allowed country.
   */
  readonly american = new FormControl('');
}

/**
 * Call it before anything is injected, since the testing module can't be configured afterwards.
 * Without a country, the user has none, which tests the fallback.
 */
async function setUp(country?: string) {
  TestBed.configureTestingModule({
    providers: [
      { provide: UserService, useValue: { user: () => ({ country }) } },
      { provide: FileUrlService, useValue: { getImageUrl: (path: string) => path } },
    ],
  });
  const fixture = TestBed.createComponent(TestPhonesComponent);
  const loader = TestbedHarnessEnvironment.loader(fixture);
  // The harness is looked up by name at each call and waits for rendering itself, so the tests
  // need no change detection by hand.
  return { page: fixture.componentInstance, field: (name: string) => loader.getHarness(PhoneHarness.with({ name })) };
}

// The columns are the field, the user's country, the typed text, the stored value, and the country
// and text then shown. A number without "+" is read in the default country, and an unknown or
// missing one falls back to the US. The number itself then decides the country shown: 416 555
// 0123, typed by a user from the US, ends as Canadian. What doesn't parse keeps its text and shows
// no country.
it.each([
  ['own', 'CA', '+44 20 7946 0958', '442079460958', 'GB', '+44 20 7946 0958'],
  ['own', 'CA', '(416) 555-0123', '14165550123', 'CA', '+1 416 555 0123'],
  ['own', undefined, '212.555.0144', '12125550144', 'US', '+1 212 555 0144'],
  ['own', 'XX', '212 555 0144', '12125550144', 'US', '+1 212 555 0144'],
  ['own', 'US', '416 555 0123', '14165550123', 'CA', '+1 416 555 0123'],
  ['british', 'US', '020 7946 0958', '442079460958', 'GB', '+44 20 7946 0958'],
  ['british', 'US', '+1 212 555 0144', '12125550144', 'US', '+1 212 555 0144'],
  ['own', 'US', '+44', '44', '', '+44'],
  ['own', 'US', 'none', 'none', '', 'none'],
  ['own', 'US', '', '', 'US', ''],
] as const)('in the field "%s", for a user from %s, "%s" becomes %s of "%s"', async (name, from, typed, value, country, shown) => {
  const { page, field } = await setUp(from);
  const phone = await field(name);
  await phone.setValue(typed);
  // Compared in one go, so that a failure shows value, country and text together.
  expect([page[name].value, await phone.country(), await phone.value()]).toEqual([value, country, shown]);
});

it('shows the stored number, and refuses what is none or is of another country', async () => {
  const { field } = await setUp();
  const own = await field('own');
  expect([await own.value(), await own.country()]).toEqual(['+44 20 7946 0958', 'GB']);
  // Too short for any country, so the general rule refuses it.
  await own.setValue('123');
  expect(await own.errorText()).toBe('Phone is invalid or requires a country code');
  const american = await field('american');
  // A valid number, so only the restriction to the US can refuse it.
  await american.setValue('+44 20 7946 0958');
  expect(await american.errorText()).toBe('Phone must be from US');
});

it('the phones of a contact stand without a gap', async () => {
  await setUp();
  // The empty second key before a filled third is the gap that the component has to close.
  const group = new FormGroup({
    phone: new FormControl('12125550144'),
    phone_2: new FormControl(null),
    phone_3: new FormControl('442079460958'),
  });
  const fixture = TestBed.createComponent(AdditionalPhoneComponent);
  // The input is required and read at the start, so it must be set before the first change
  // detection.
  fixture.componentRef.setInput('parentFormGroup', group);
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const page = fixture.nativeElement as HTMLElement;
  const click = async (selector: string) => {
    page.querySelector<HTMLElement>(selector)!.click();
    // Waits for the render, and so for the focus that is set after it.
    await fixture.whenStable();
  };
  const names = async () => Promise.all((await loader.getAllHarnesses(PhoneHarness)).map((phone) => phone.name()));

  // The number of `phone_3` has moved to `phone_2`, so two fields are left.
  expect(await names()).toEqual(['phone', 'phone_2']);
  await click('[data-test=add-another-phone]');
  // With three fields the keys are used up, so the button to add one is gone.
  expect([await names(), page.querySelector('[data-test=add-another-phone]')]).toEqual([['phone', 'phone_2', 'phone_3'], null]);
  expect(document.activeElement).toBe(page.querySelector('[data-test=phone-3] input'));
  await (await loader.getHarness(PhoneHarness.with({ name: 'phone_3' }))).setValue('123');
  // The controls were made without validators, so this shows that the component added its own.
  expect(group.valid).toBe(false);

  group.disable();
  await fixture.whenStable();
  // A disabled form offers neither adding nor removing.
  expect(page.querySelector('button')).toBeNull();
  group.enable();
  await fixture.whenStable();

  // Takes the first delete button on the page, which belongs to the second number: 442079460958
  // goes, and 123 moves up from the third key.
  await click('[data-po=delete-btn]');
  expect(group.value).toEqual({ phone: '12125550144', phone_2: '123', phone_3: '' });
  await click('[data-po=delete-btn]');
  // With the invalid 123 gone the group is valid again, and a single field stays.
  expect([group.value, group.valid, await names()]).toEqual([{ phone: '12125550144', phone_2: '', phone_3: '' }, true, ['phone']]);
  // The button that was clicked has gone with its field, so the focus must land on one that
  // remains.
  expect(document.activeElement).toBe(page.querySelector('[data-test=add-another-phone]'));
});

it('a number that does not parse stays as it is, and one of 17 digits is too long', () => {
  // The static method can be handed to `map` as it is, since it uses no `this` and ignores the
  // index.
  expect(['12', '442079460958'].map(PhoneMaskPipe.transform)).toEqual(['12', '+44 20 7946 0958']);
  const phones = TestBed.inject(PhoneService);
  // The first has 17 digits, over the limit of 16. The second has 13 and fails by its country's
  // length. A missing number counts as empty, which isn't too long.
  expect(['1'.repeat(17), '1212555014444', '12125550144', undefined].map((phone) => phones.isTooLongNumber(phone))).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

// A number that parses is dialled with its "+"; the other keeps its bare digits.
it.each([
  ['442079460958', 'tel:+442079460958'],
  ['12', 'tel:12'],
])('the stored number %s is called at %s', (value, address) => {
  const fixture = TestBed.createComponent(PhoneComponent);
  fixture.componentRef.setInput('value', value);
  fixture.detectChanges();
  expect(fixture.nativeElement.querySelector('a').getAttribute('href')).toBe(address);
});
