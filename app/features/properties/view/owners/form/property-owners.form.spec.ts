import { FeeType, type PropertyOwnership } from '../../../api/ownership';
import type { Property } from '../../../api/property';
import { PropertyOwnersFormHelper } from './property-owners-form.helper';
import { PropertyOwnersForm } from './property-owners.form';

const grace = { id: 201, name: 'Grace Whitfield' } as PropertyOwnership['owners'][number]['user'];
const running = { amount: 3200, day: 1, start_date: '2026-07-26', end_date: null };

function open(property: Partial<Property> = {}, owners = [{ owner_id: 201, ownership: 100 }]) {
  const model = new PropertyOwnersForm();
  model.setOwners(owners);
  model.setFromProperty(property);
  const toBody = () => PropertyOwnersFormHelper.transformFormValue(model.formGroup.getRawValue(), property as Property, [grace]);
  return { model, ...model.formGroup.controls, toBody };
}

describe('the owners of a property', () => {
  const sharesOf = ({ formGroup }: PropertyOwnersForm) => formGroup.controls.owners.getRawValue().map(({ ownership }) => ownership);

  it.each([0, 1])('begin with one who has all; of two, whoever stays has all once owner %i goes', (gone) => {
    const { model } = open({}, []);
    expect(sharesOf(model)).toEqual([100]);
    model.addOwner();
    expect(sharesOf(model)).toEqual([100, null]);
    model.removeOwner(gone);
    expect(sharesOf(model)).toEqual([100]);
  });

  it('keep the shares that the property has', () => {
    const { model } = open({}, [
      { owner_id: 201, ownership: 60 },
      { owner_id: 202, ownership: 30 },
    ]);
    expect(sharesOf(model)).toEqual([60, 30]);
    model.setOwners([{ owner_id: 201, ownership: 70 }]);
    expect(sharesOf(model)).toEqual([70]);
  });

  it('get distributions only while there are some', () => {
    const { model, flatDistribution } = open({ is_flat_distribution: true, flatDistributionRecurring: running });
    expect(flatDistribution.value.isActive).toBe(true);
    model.removeOwner(0);
    expect([flatDistribution.controls.isActive.value, flatDistribution.controls.isActive.disabled]).toEqual([false, true]);
    model.addOwner();
    expect([flatDistribution.controls.isActive.value, flatDistribution.controls.isActive.disabled]).toEqual([false, false]);
  });
});

it.each([
  ['running', running, { isStartFixed: true, day: 9 }],
  ['ended', { ...running, end_date: '2026-11-30' }, { isStartFixed: false, day: 15 }],
  ['new', null, { isStartFixed: false, day: 15 }],
])('lets the day of a %s flat distribution be chosen, or follow its start', (_kind, recurring, expected) => {
  const { flatDistribution, toBody } = open({ is_flat_distribution: !!recurring, flatDistributionRecurring: recurring });
  const { amount, day, isActive, start_date } = flatDistribution.controls;
  isActive.setValue(true);
  amount.setValue(900);
  if (day.enabled) day.setValue(9);
  if (start_date.enabled) start_date.setValue('01/15/2027');
  expect({ isStartFixed: start_date.disabled, day: toBody().flatDistributionRecurring!.day }).toEqual(expected);
});

it('asks for the amount of a fee only while it is charged, and for 100 percent at most', () => {
  const { renewalFee } = open();
  const { amount, amount_type, isActive } = renewalFee.controls;
  expect(renewalFee.valid).toBe(true);
  isActive.setValue(true);
  expect(renewalFee.valid).toBe(false);
  amount.setValue(150);
  expect(renewalFee.valid).toBe(false);
  amount_type.setValue(FeeType.Fixed);
  expect(renewalFee.valid).toBe(true);
});

it('sends what is off as the property has it, also where its fields are disabled', () => {
  const property = { id: '102', is_flat_distribution: true, flatDistributionRecurring: running, reserve_amount: 250 };
  const { flatDistribution, managementGoingRent, toBody } = open(property);
  managementGoingRent.setValue({ activate: true, amount_type: FeeType.Percent, amount: 8 });
  managementGoingRent.controls.activate.setValue(false);
  flatDistribution.controls.isActive.setValue(false);
  flatDistribution.controls.amount.setValue(1);
  const body = toBody();
  expect(body).toMatchObject({
    id: 102,
    is_flat_distribution: false,
    flatDistributionRecurring: running,
    reserve_amount: 250,
    is_assign_owners: true,
    owners: [{ owner_id: 201, ownership: 100, user: grace }],
  });
  expect(body.owner_settings.management_fee_settings.from_going_rent).toEqual({ activate: false, amount_type: 'percent', amount: 8 });
});
