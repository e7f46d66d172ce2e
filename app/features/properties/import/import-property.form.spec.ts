/*
 * Checks how an import row turns into form data: faulty values are dropped, and the unit's fields
 * follow its type.
 */
import { UnitType } from '../api/unit-terms';
import { getImportPropertyForm, getValidMappedData } from './import-property.form';

const unit = { name: '1', type: UnitType.Parking, price: 0.5, bedrooms: null };
const mapped_data = { name: 'El', address1: '12', city: 'Austin', property_id: null, units: [unit] };
/**
 * Keys are paths into the row, so the last one points at the price of the first unit.
 */
const errors = { name: ['Too short'], address1: ['No street'], 'units.0.price': ['Too low'] };

it.each([
  ['a new property', null, undefined],
  ['one that is there already', 5, '12'],
])('leaves out what is wrong, and the address of %s is "%s"', (_which, property_id, address1) => {
  const { units, ...property } = getValidMappedData({ mapped_data: { ...mapped_data, property_id }, errors });
  // The address is faulty in both cases but stays when the property exists already; the faulty
  // name goes either way.
  expect(property).toEqual({ city: 'Austin', property_id, ...(address1 && { address1 }) });
  expect(units).toEqual([{ name: '1', type: UnitType.Parking, bedrooms: null }]);
});

it('asks of a unit what its type has', () => {
  const { controls } = getImportPropertyForm({ units: [unit] }).controls.units.controls[0]!;
  const asked = () => (['bedrooms', 'bathrooms', 'deposit'] as const).filter((key) => controls[key].enabled);
  // All three are off for parking. A commercial unit brings back bathrooms and deposit, but not
  // bedrooms.
  expect(asked()).toEqual([]);
  controls.type.setValue(UnitType.Commercial);
  expect(asked()).toEqual(['bathrooms', 'deposit']);
});
