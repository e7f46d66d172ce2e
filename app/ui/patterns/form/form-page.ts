import { type Signal, computed } from '@angular/core';
import { EMPTY } from 'rxjs';
import { type Place, type RecordOptions, RecordPage } from '../record/record-page';

interface FormTexts<Item> {
  heading: string;
  /** Where the trail of pages says something else than the heading. */
  crumb?: string;
  hint?: string | ((item: Item) => string);
  /** For whoever wants to know more than the hint says. */
  info?: string;
  /** What a notice says afterwards. */
  done?: string;
  /** On the button, where it does more than save. */
  save?: string;
}

export interface FormOptions<Item> extends Omit<RecordOptions<Item>, 'load'> {
  /** Nothing for a page that only adds. */
  load?: RecordOptions<Item>['load'];
  /** Where it belongs. What that is may be told by the record, such as the house of a unit. */
  list: Place | ((item?: Item) => Place);
  /** The page of a record. */
  link: (item: { id: number | string }) => string;
  /** What names a record in the trail, if not its `name`. */
  name?: (item: Item) => string | null | undefined;
  /** Where to after adding one, if not to its page. */
  next?: (item: Item) => string;
  /** The page that follows in any case, where a record is made in several steps. */
  step?: (item: Item) => string;
  /** What is added may be told by the record that it is made like. */
  add?: FormTexts<Item> | ((item?: Item) => FormTexts<Item>);
  edit?: FormTexts<Item>;
  /** What the form holds of a record. */
  read?: (item: Item) => object;
  /** The record of the address is the pattern of a new one. */
  isCopy?: boolean;
  /** A record that is as it was can't be saved. */
  waitsForChange?: boolean;
}

/**
 * What `<form formPage>` adds, or edits where the address names a record: both states of a feature load one component. For its field:
 *
 *     protected readonly page = new FormPage({
 *       load: (id) => this.noteApi.getItem(id),
 *       list: noteList,
 *       link: ({ id }) => NoteRoute.View(id),
 *       add: { heading: $localize`Add note`, done: $localize`Note has been created` },
 *       edit: { heading: $localize`Edit note` },
 *     });
 */
export class FormPage<Item> extends RecordPage<Item> {
  readonly isEdit: boolean;
  readonly hint: Signal<string | undefined>;
  readonly waitsForChange: boolean;
  readonly isStep: boolean;
  /** Of the record, and of the list until that is there. */
  readonly backLink: Signal<string>;

  constructor(private readonly options: FormOptions<Item>) {
    super({ load: () => EMPTY, ...options });
    const { isCopy = false, link, step, waitsForChange = false } = options;
    this.isEdit = !isCopy && this.id() !== undefined;
    this.waitsForChange = this.isEdit && waitsForChange;
    this.isStep = !!step;
    this.hint = computed(() => {
      const { hint } = this.texts;
      return typeof hint === 'function' ? this.record() && hint(this.record()!) : hint;
    });
    this.backLink = computed(() => {
      const item = this.isEdit && (this.record() as { id: number | string } | undefined);
      return item ? link(item) : this.list.link;
    });
  }

  get texts(): FormTexts<Item> {
    const { add, edit } = this.options;
    const texts = (this.isEdit ? edit : add)!;
    return typeof texts === 'function' ? texts(this.record()) : texts;
  }

  get list(): Place {
    const { list } = this.options;
    return typeof list === 'function' ? list(this.record()) : list;
  }

  /** Where the record is found that is edited. */
  place(item: Item): Place | undefined {
    const { link, name = (record: { name?: string }) => record.name } = this.options;
    const label = this.isEdit && name(item as Item & { name?: string });
    return label ? { name: label, link: link(item as { id: number | string }) } : undefined;
  }

  read(item: Item): object {
    return this.options.read?.(item) ?? (item as object);
  }

  linkAfter(saved: unknown): string {
    const { link, next, step } = this.options;
    if (step) return step(saved as Item);
    return next && !this.isEdit ? next(saved as Item) : link(saved as { id: number | string });
  }
}
