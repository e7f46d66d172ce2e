import type { Signal } from '@angular/core';
import type { SelectOption } from '../options/select-option';

/** Options that stay on the host, which is asked for those that are looked at. */
export interface SelectSource {
  /** What is chosen, be it among the options or not. */
  readonly chosen: Signal<readonly SelectOption[]>;
  /** Whether the options are what the search has found. Until then those that are there are searched. */
  readonly isSearched: Signal<boolean>;
  readonly isLoading: Signal<boolean>;
  readonly hasFailed: Signal<boolean>;
  /** To try again is of no use then. */
  readonly isForbidden: Signal<boolean>;
  search(text: string): void;
  loadMore(): void;
  tryAgain(): void;
}
