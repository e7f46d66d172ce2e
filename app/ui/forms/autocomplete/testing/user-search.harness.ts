import { type FieldFilters, fieldPredicate } from '../../controls/testing/field.harness';
import { SuggestHarness } from './suggest.harness';

/** The field that finds a user. Its suggestions are names with e-mail addresses. */
export class UserSearchHarness extends SuggestHarness {
  static readonly hostSelector = 'user-search';

  protected readonly itemSelector = 'user-search-item';

  static with(filters: FieldFilters = {}) {
    return fieldPredicate(UserSearchHarness, filters);
  }
}
