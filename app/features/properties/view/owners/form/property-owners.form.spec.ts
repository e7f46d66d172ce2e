/*
 * Checks the owners form together with the helper that builds the request body. Each test opens a
 * filled form, changes controls as a user would, and then looks at the shares, at which controls
 * are enabled, or at the body. The snapshot for comparison is taken after filling, so loaded
 * values do not count as changes.
 */
import { changesOf } from '@app/ui/forms/model/form-changes';
import { FeeType } from '../../../api/ownership';
import type { Property } from '../../../api/property';
import { PropertyOwnersFormHelper } from './property-owners-form.helper';
import { PropertyOwnersForm } from './property-owners.form';

const running = { amount: 3200, day: 1, start_date: '2026-07-26', end_date: null };

/**
 * Opens a form in the order that the form needs: owners first, then the property. By default one
 * owner holds 100 percent. `toBody` is a function so that it compares at the time of the call,
 * after the test has made its changes.
 */
function open(property: Partial<Property> = {}, owners = [{ id: 201, owner_id: 201, ownership: 100 }]) {
  const model = new PropertyOwnersForm();
  model.setOwners(owners);
  model.setFromProperty(property);
  const { formGroup } = model;
  const saved = formGroup.getRawValue();
  const toBody = () => PropertyOwnersFormHelper.toBody(changesOf(formGroup, saved) as typeof formGroup.value, formGroup.getRawValue());
  return { model, ...formGroup.controls, toBody };
}

describe('the owners of a property', () => {
  const sharesOf = ({ formGroup }: PropertyOwnersForm) => formGroup.controls.owners.getRawValue().map(({ ownership }) => ownership);

  it.each([0, 1])('begin with one who has all; of two, whoever stays has all once owner %i goes', (gone) => {
    const { model } = open({}, []);
    expect(sharesOf(model)).toEqual([100]);
    model.addOwner();
    expect(sharesOf(model)).toEqual([100, null]);
    // Removing row 0 leaves the row with null, removing row 1 leaves the one with 100. Both must
    // end at 100.
    model.removeOwner(gone);
    expect(sharesOf(model)).toEqual([100]);
  });

  it('keep the shares that the property has', () => {
    const { model } = open({}, [
      { id: 201, owner_id: 201, ownership: 60 },
      { id: 202, owner_id: 202, ownership: 30 },
    ]);
    expect(sharesOf(model)).toEqual([60, 30]);
    // Going from two rows to one by loading is not a removal: the share stays at 70 and is not
    // raised to 100.
    model.setOwners([{ id: 201, owner_id: 201, ownership: 70 }]);
    expect(sharesOf(model)).toEqual([70]);
  });

  it('get distributions only while there are some', () => {
    const { model, flatDistribution } = open({ is_flat_distribution: true, flatDistributionRecurring: running });
    expect(flatDistribution.value.isActive).toBe(true);
    model.removeOwner(0);
    expect([flatDistribution.controls.isActive.value, flatDistribution.controls.isActive.disabled]).toEqual([false, true]);
    model.addOwner();
    // The new owner makes the switch usable again but does not turn it back on, although the
    // property had the distribution running.
    expect([flatDistribution.controls.isActive.value, flatDistribution.controls.isActive.disabled]).toEqual([false, false]);
  });
});

// A start date without an end means running: the start is locked and the day can be chosen. The
// ended and the new distribution have a free start, and the day follows it, so 01/15/2027 gives
// 15.
it.each([
  ['running', running, { isStartFixed: true, day: 9 }],
  ['ended', { ...running, end_date: '2026-11-30' }, { isStartFixed: false, day: 15 }],
  ['new', null, { isStartFixed: false, day: 15 }],
])('lets the day of a %s flat distribution be chosen, or follow its start', (_kind, recurring, expected) => {
  const { flatDistribution, toBody } = open({ is_flat_distribution: !!recurring, flatDistributionRecurring: recurring });
  const { amount, day, isActive, start_date } = flatDistribution.controls;
  isActive.setValue(true);
  // Also makes sure that the distribution counts as changed. In the running case the switch is
  // already on, and without a change the body would have no distribution to read the day from.
  amount.setValue(900);
  if (day.enabled) day.setValue(9);
  if (start_date.enabled) start_date.setValue('01/15/2027');
  expect({ isStartFixed: start_date.disabled, day: toBody().flat_distribution_recurring!.day }).toEqual(expected);
});

it('asks for the amount of a fee only while it is charged, and for 100 percent at most', () => {
  const { renewalFee } = open();
  const { amount, amount_type, isActive } = renewalFee.controls;
  // Valid although the amount is empty, since disabled controls are left out of validation. Once
  // on, the empty amount fails, then 150 fails as a percentage, and as a fixed sum it passes.
  expect(renewalFee.valid).toBe(true);
  isActive.setValue(true);
  expect(renewalFee.valid).toBe(false);
  amount.setValue(150);
  expect(renewalFee.valid).toBe(false);
  amount_type.setValue(FeeType.Fixed);
  expect(renewalFee.valid).toBe(true);
});

it('sends what was changed, with all that belongs to it', () => {
  const { managementGoingRent, netDistribution, owners, toBody } = open({ is_flat_distribution: true, flatDistributionRecurring: running });
  managementGoingRent.setValue({ activate: true, amount_type: FeeType.Percent, amount: 8 });
  netDistribution.controls.isActive.setValue(true);
  netDistribution.controls.amount.setValue(250);
  owners.at(0).controls.ownership.setValue(90);
  // The loaded flat distribution is missing here because nobody touched it. Day 1 is the default
  // of the net distribution and is sent although only switch and amount were set. Fields that are
  // undefined in the body do not matter to toEqual.
  expect(toBody()).toEqual({
    owners: { changed: { 0: { id: 201, ownership: 90 } } },
    is_net_distribution: true,
    net_distribution_recurring: { day: 1 },
    reserve_amount: 250,
    owner_settings: { management_fee_settings: { from_going_rent: { activate: true, amount_type: 'percent', amount: 8 } } },
  });
});
