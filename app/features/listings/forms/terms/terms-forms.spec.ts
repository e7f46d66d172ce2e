/*
 * Checks the rules of the form groups by setting single controls, and the two components by
 * opening them with a group from the same functions. The component tests choose options or read
 * the screen, then look at what the group holds. Each test builds its own group, so none depends
 * on another.
 */
import type { FormGroup } from '@angular/forms';
import { openScreen } from '@app/ui/testing/open-screen';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import type { Listing } from '../../api/listing';
import { LeaseLengthType } from '../../api/listing-terms';
import { ListingRibbonFormComponent } from './listing-ribbon-form.component';
import { ListingTermsFormComponent } from './listing-terms-form.component';
import { contactForm, partnerMessageForm, ribbonForm, termsForm } from './terms-forms';

const { MinMax, Monthly } = LeaseLengthType;
/**
 * Asks the control and not the group, whose other required fields may still be empty. The value
 * stays set afterwards, so several calls on one form follow on from each other.
 */
const isValid = (form: FormGroup, field: string, value: unknown) => {
  form.controls[field]!.setValue(value);
  return form.controls[field]!.valid;
};

// The prices lie at the edges: 1 is the least allowed, and 100,000,001 is one too many. An empty
// deposit passes because the limits skip empty values. `Monthly` passes even with 12 and 6, as
// only a `MinMax` lease has its months compared.
it.each([
  ['price', 0, false],
  ['price', 1, true],
  ['price', 100_000_001, false],
  ['deposit', null, true],
  ['lease_length', { type: MinMax, min_months: 12, max_months: 6 }, false],
  ['lease_length', { type: MinMax, min_months: 6, max_months: 6 }, true],
  ['lease_length', { type: Monthly, min_months: 12, max_months: 6 }, true],
  ['lease_length', null, false],
])('takes %s %j → %s', (field, value, valid) => {
  expect(isValid(termsForm(), field, value)).toBe(valid);
});

it('takes messages of 1000 characters', () => {
  const form = partnerMessageForm();
  expect([1000, 1001].map((length) => isValid(form, 'message', 'x'.repeat(length)))).toEqual([true, false]);
});

it('shows the number of a contact unless told otherwise', () => {
  expect(contactForm().value).toMatchObject({ display_phone: true, can_copy_emails: false });
});

/**
 * Holds only a few fields; the cast stands for the rest. `more` replaces whole top-level fields,
 * so a test that passes `{ property: { state } }` loses the currency as well.
 */
const listing = (more: object = {}) =>
  ({ id: 1, property: { state: 'TX', currency: 'USD' }, unit: { type: 2 }, ...more }) as unknown as Listing;

it('makes a range of months, and of words what they say', async () => {
  const parentFormGroup = termsForm();
  const screen = await openScreen(ListingTermsFormComponent, { inputs: { listing: listing(), parentFormGroup } });
  // The select is looked up anew for each choice because its label changes: 'Lease length' becomes
  // 'Shortest lease' as soon as months are chosen.
  const choose = async (label: string, option: string) => (await screen.get(SelectHarness.with({ label }))).choose(option);
  const told = () => parentFormGroup.value.lease_length;
  await choose('Lease length', '6 Months');
  expect(told()).toEqual({ type: MinMax, min_months: 6, max_months: 6 });
  await choose('Longest lease', '12 Months');
  expect(told()).toEqual({ type: MinMax, min_months: 6, max_months: 12 });
  // Leaves the range while `max` still holds 12, which shows that the old number isn't sent along.
  await choose('Shortest lease', 'Monthly');
  expect(told()).toEqual({ type: Monthly, min_months: null, max_months: null });
});

it.each([
  ['TX', 0],
  ['CA', 1],
])('explains an advertised rent in %s: %s', async (state, count) => {
  const inputs = { listing: listing({ property: { state } }), parentFormGroup: termsForm() };
  const screen = await openScreen(ListingTermsFormComponent, { inputs });
  expect(await screen.texts('listing-rent-tooltip info-icon')).toHaveLength(count);
});

it.each([
  ['Pets welcome', 'Standard', 'Pets welcome'],
  ['Sea view', 'Your own words', 'Sea view'],
  ['', 'Standard', 'Your ribbon'],
])('opens the ribbon "%s" as %s', async (text, kind, shown) => {
  const parentFormGroup = ribbonForm({ ribbon: text ? { text, color: '#326198' } : null });
  const screen = await openScreen(ListingRibbonFormComponent, { inputs: { listing: listing(), parentFormGroup } });
  // The texts come in the order of the page, and the card stands above the field, so the ribbon's
  // words are first and the active kind second.
  expect(await screen.texts('control-radio-point.active, ribbon')).toEqual([shown, kind].filter(Boolean));
  // Without a ribbon the form starts with empty text and not with null, so it is invalid until
  // words are chosen.
  expect(parentFormGroup.valid).toBe(!!text);
  // 21 characters are one more than allowed. Null passes, being the answer for no ribbon.
  expect([isValid(parentFormGroup, 'ribbon', { text: 'x'.repeat(21), color: '' }), isValid(parentFormGroup, 'ribbon', null)]).toEqual([
    false,
    true,
  ]);
});
