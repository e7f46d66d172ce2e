import { type FieldFilters, fieldPredicate } from '../../../forms/controls/testing/field.harness';
import { SelectHarness } from '../../../forms/select/testing/select.harness';

/** Every field that chooses records of the host: properties, contacts, leases … */
export class PickerHarness extends SelectHarness {
  static override readonly hostSelector = '.picker';

  static override with(filters: FieldFilters = {}) {
    return fieldPredicate(PickerHarness, filters);
  }
}
