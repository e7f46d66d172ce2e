/*
 * Lets tests find a `geo` field by filters and tells the inherited harness which elements are its
 * suggestions.
 */
import { type FieldFilters, fieldPredicate } from '../../controls/testing/field.harness';
import { SuggestHarness } from '../../autocomplete/testing/suggest.harness';

/** The field that searches addresses. */
export class GeoHarness extends SuggestHarness {
  static readonly hostSelector = 'geo';

  protected readonly itemSelector = 'geo-item';

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(GeoHarness, filters);
  }
}
