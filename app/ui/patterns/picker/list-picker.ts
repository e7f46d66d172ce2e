/*
 * Loads all options of a picker in one go and hands them to the field as its source. A change of
 * params() loads the list again through loadFor; once it has arrived, choices that it lacks are
 * dropped if they were in doubt, and an only option may be chosen. Subclasses say how to load and
 * how an item becomes an option.
 */
import { Directive, computed, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { from, map } from 'rxjs';
import type { SelectOption } from '../../forms/options/select-option';
import type { SelectKey } from '../../forms/select/select-settings';
import type { SelectSource } from '../../forms/select/select-source';
import { PickerBase } from './picker-base';
import { RemoteList } from './remote-list';

/** A field whose options come as one whole list, and anew for each filter. */
@Directive()
export abstract class ListPicker<Item extends { id: number | string }> extends PickerBase {
  readonly filter = input<object>();

  /**
   * The params come after `take`, so a subclass can ask for another number; undefined params add
   * nothing.
   */
  private readonly remote = new RemoteList<Item>(
    () => from(this.load({ take: 9999, ...this.params() })).pipe(map((list) => ({ list }))),
    ({ list }) => {
      // Dropping comes first: chooseOnly acts on an empty field only, which dropping may leave
      // behind.
      this.dropOthers(list);
      this.chooseOnly(this.options());
    },
  );
  protected readonly items = this.remote.items;
  /**
   * Ids and keys may be numbers or texts, so 5 and '5' have to meet. With several chosen, this is
   * the item of the first.
   */
  readonly chosen = computed(() => this.items()?.find(({ id }) => String(id) === String(this.keys()[0])));
  protected readonly chosen$ = toObservable(this.chosen);

  /** Those of a former filter are no choice any more. */
  override readonly options = computed(() => (this.remote.hasFailed() ? [] : this.toOptions(this.items() ?? [])));
  override readonly isStarting = this.remote.isLoading.asReadonly();
  override readonly isHelpless = this.remote.hasFailed;
  override readonly source: SelectSource = {
    chosen: computed(() => this.keys().flatMap((key) => this.chosenOption(key))),
    isSearched: this.remote.isSearched,
    isLoading: this.remote.isLoading,
    hasFailed: this.remote.hasFailed,
    isForbidden: this.remote.isForbidden,
    // The list is here as a whole, so there is nothing to ask the host for while searching or
    // scrolling.
    search: () => undefined,
    loadMore: () => undefined,
    tryAgain: () => this.remote.tryAgain(),
  };

  constructor() {
    super();
    this.loadFor(
      () => this.params(),
      () => void this.remote.reload(),
    );
  }

  refresh(): Promise<void> {
    return this.remote.reload();
  }

  /** What the list is asked for. */
  protected params(): object | undefined {
    return this.filter();
  }

  /** The words in the field. */
  protected chosenOption(key: SelectKey): SelectOption[] {
    const option = this.options().find((each) => String(each.key) === String(key));
    // Until the list is there, a key without an option tells nothing, and no text is shown for it
    // rather than a false 'No longer available'. Where access is forbidden the answer is final,
    // and lost() says so.
    const isKnown = !this.isStarting() && !this.isHelpless();
    return option ? [option] : isKnown || this.remote.isForbidden() ? [this.lost(key)] : [];
  }

  protected abstract load(params: object): Promise<Item[]>;
  protected abstract toOptions(items: readonly Item[]): SelectOption[];
}
