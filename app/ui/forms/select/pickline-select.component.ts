/*
 * Lets the user choose one or several options from a list, which opens at the field or as a sheet
 * on small screens. Options and search become entries with positions; the keyboard moves the
 * active position, and choose leads from there back to an option. What is chosen here goes through
 * change, which stores the value and tells the form, while writeValue only stores it. The search
 * has to be set before open and read before close, because open looks at it and close clears it.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  type TemplateRef,
  booleanAttribute,
  computed,
  contentChild,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { BtnCloseDirective } from '../../buttons/btn-close.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { toPlain } from '../../services/text/to-plain';
import { MediaService } from '../../services/viewport/media.service';
import { FieldControlBase } from '../controls/field-control-base';
import { FieldClearComponent } from '../controls/field-clear.component';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { FieldPopup } from '../controls/field-popup';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import type { SelectOption } from '../options/select-option';
import { SelectType } from '../options/select-type.options';
import { type SelectEntry, countOptions, moveTo, toEntries } from './select-entries';
import { SelectEntryDirective } from './select-entry.directive';
import { SelectListComponent } from './select-list.component';
import type { SelectLayout, SelectSettings, SelectValue } from './select-settings';
import type { SelectSource } from './select-source';
import { TEMPORARY_VALUE_CHANGE } from './select-tokens';

/** A sheet with fewer options needs no search. */
const SHORT_LIST = 8;

/** Letters that follow each other within so many milliseconds belong together. */
const TYPING_PAUSE = 1000;

/** A choice from a list. One types into the field to search it. */
@Component({
  selector: 'pickline-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    BtnCloseDirective,
    CdkTrapFocus,
    FieldClearComponent,
    FieldFrameComponent,
    FieldInputDirective,
    SelectListComponent,
  ],
  templateUrl: './pickline-select.component.html',
  styleUrl: './pickline-select.component.css',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [FieldPopup, provideControl(() => PicklineSelectComponent)],
})
export class PicklineSelectComponent extends FieldControlBase<SelectValue> {
  /** Nothing until they are loaded. */
  readonly options = input<readonly SelectOption[] | null>();
  readonly select = input<SelectType | `${SelectType}`>(SelectType.Single);
  readonly allowClear = input(false, { transform: booleanAttribute });
  /** Whether the list can be searched. */
  readonly filter = input(true, { transform: booleanAttribute });
  readonly settings = input<SelectSettings | null>();
  /** Where further options come from. */
  readonly source = input<SelectSource | null>();

  protected readonly chooseText = $localize`Choose…`;
  protected readonly optionsLabel = $localize`Options`;
  protected readonly isOpen = signal(false);
  /** What is typed into the open list; nothing before the first letter. */
  protected readonly search = signal<string | undefined>(undefined);
  /** The beginning of a label, typed into a list without search. */
  private typed = { text: '', time: -Infinity };
  /**
   * As the form knows it: one key, several or none. The ids keep their type here and become texts
   * only for comparing.
   */
  private readonly value = signal<SelectValue>(null);

  /**
   * Options that are still loading look like an empty list here. Where the difference matters, as
   * in the constructor, options itself is read.
   */
  private readonly loaded = computed(() => this.options() ?? []);

  /**
   * On a desktop the medium settings override those for small screens one by one; what they leave
   * out stays.
   */
  protected readonly layout = computed<SelectLayout>(() => {
    const { xsmall, medium } = this.settings()?.responsive ?? {};
    return { ...xsmall, ...(this.media.isDesktop() && medium) };
  });
  protected readonly isSheet = computed(() => this.media.isMobile() && this.layout().display !== 'bubble');
  /**
   * In a sheet an entry is at least 46 high for the finger: a setting of 30 gives 46 there and 30
   * elsewhere.
   */
  protected readonly itemHeight = computed(() => Math.max(this.settings()?.itemHeight ?? 40, this.isSheet() ? 46 : 0));
  protected readonly isMultiple = computed(() => this.select() === SelectType.Multiple);
  /**
   * A search that has begun keeps its field, even when its results leave fewer options than a
   * short list has.
   */
  protected readonly isSearchable = computed(
    () => this.filter() && (!this.isSheet() || this.loaded().length >= SHORT_LIST || this.search() !== undefined),
  );
  /**
   * A source that has searched already gives only matches, so they aren't filtered a second time.
   */
  protected readonly entries = computed(() => toEntries(this.loaded(), this.source()?.isSearched() ? '' : this.search()));
  /** Where the keyboard stands. It stays at its option when others come in between. */
  protected readonly active = linkedSignal<SelectEntry[], number>({
    source: this.entries,
    computation: (entries, previous) => {
      // The former position is looked up in the former entries, to find the option by its key
      // among the new ones. If it is gone, the first position is taken.
      const former = previous?.source.find(({ option, position }) => option && position === previous.value)?.option;
      return entries.find(({ option }) => option && option.key === former?.key)?.position ?? 0;
    },
  });

  /**
   * One form for all values: null gives no keys, 5 gives [5], and a list stays a list.
   */
  private readonly keys = computed(() => [this.value() ?? []].flat());
  // Ids come as numbers and as texts.
  protected readonly chosen = computed<ReadonlySet<string>>(() => {
    // A source knows its chosen options even when they aren't among the loaded ones, so its answer
    // goes before the value.
    const known = this.source()
      ?.chosen()
      .map(({ key }) => key);
    return new Set((known ?? this.keys()).map(String));
  });
  protected readonly text = computed(() => {
    const chosen = this.source()?.chosen() ?? this.loaded().filter(({ key }) => this.chosen().has(String(key)));
    return chosen.map(({ value }) => value).join(', ');
  });

  protected readonly entryTemplate = contentChild(SelectEntryDirective);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly list = viewChild.required<TemplateRef<unknown>>('list');
  private readonly media = inject(MediaService);
  private readonly popup = inject(FieldPopup);
  private readonly correct = inject(TEMPORARY_VALUE_CHANGE, { optional: true, self: true });

  /** The chosen keys that have stood among the options. */
  private offered = new Set<string>();

  constructor() {
    super();
    // Follows the options and the value. The rest runs untracked, so what dropMissing reads
    // doesn't start the effect again. Options still loading drop nothing, and neither does a list
    // with a source, where a missing option may just not be loaded.
    effect(() => {
      const options = this.options();
      const keys = this.keys();
      if (options && !this.source()) untracked(() => this.dropMissing(new Set(options.map(({ key }) => String(key))), keys));
    });
  }

  override writeValue(value: SelectValue): void {
    this.value.set(value);
  }

  /** Another property has other units: what was chosen among the former ones goes. What a record has brought along stays. */
  private dropMissing(options: ReadonlySet<string>, keys: (string | number)[]): void {
    // With the keys 1 and 9 and the options 1 and 2, both keys stay, but only 1 counts as offered.
    // When the options become 3 and 4, 1 goes and 9 stays.
    const left = keys.filter((key) => options.has(String(key)) || !this.offered.has(String(key)));
    this.offered = new Set(left.map(String).filter((key) => options.has(key)));
    if (left.length < keys.length) this.change(this.isMultiple() ? left : null);
  }

  /**
   * Does nothing when the list is open, so onSearch and onKeydown can call it each time without
   * losing the active position.
   */
  protected open(event: Event): void {
    if (this.isOpen() || this.disabled) {
      return;
    }
    this.isOpen.set(true);
    // Starts at the first chosen option, or at the top when none is chosen or listed.
    this.active.set(this.positionOf((option) => this.chosen().has(String(option.key))) ?? 0);
    const field = this.field().nativeElement;
    if (this.isSheet()) {
      this.popup.openSheet(this.list(), () => this.leave());
      // The keyboard goes to the list, not to the field, which the sheet covers.
      this.popup.element?.querySelector<HTMLElement>('[role=listbox]')?.focus();
    } else {
      this.popup.openAt(field.closest<HTMLElement>('.pkl-box')!, this.list());
      field.focus();
      // After the first letter the text must not be selected, or the second letter would replace
      // it.
      if (this.search() === undefined) {
        // The next letter starts a search.
        field.select();
      }
    }
    // Comes last, when the list is there and can be closed from outside. A value set this way also
    // passes through change.
    this.settings()?.onOpen?.(event, { close: () => this.leave(), setTempVal: (value) => this.change(value) });
  }

  /**
   * A second call does nothing, so leaving the field after a choice doesn't tell the form twice.
   * The source gets an empty search, so the next opening starts with the whole list.
   */
  protected close(): void {
    if (this.isOpen()) {
      this.isOpen.set(false);
      this.search.set(undefined);
      this.source()?.search('');
      this.popup.close();
      this.onTouched();
    }
  }

  protected toggle(event: Event): void {
    // During a search a click keeps the list open, as open then returns at once.
    if (this.isOpen() && this.search() === undefined) {
      this.close();
    } else {
      this.open(event);
    }
  }

  protected choose(position: number): void {
    // Entries without an option can't be chosen, nor can a position that an empty list doesn't
    // have.
    const option = this.entries().find((entry) => entry.position === position && entry.option)?.option;
    if (!option) {
      return;
    }
    this.active.set(position);
    if (this.isMultiple()) {
      // Chosen again, an option goes: with [1, 2], 2 leaves [1], which is shorter, so that is the
      // new value. For 3 nothing is left out, and it is added at the end.
      const others = this.keys().filter((key) => String(key) !== String(option.key));
      this.change(others.length < this.keys().length ? others : [...others, option.key]);
      if (!this.isSheet()) {
        // The next letter starts another search.
        this.field().nativeElement.select();
      }
    } else {
      this.change(option.key);
      this.leave();
    }
  }

  protected onClearClick(): void {
    this.change(this.isMultiple() ? [] : null);
    // The list may be closed, and then close wouldn't report the touch.
    this.onTouched();
    this.leave();
  }

  protected tryAgain(): void {
    // The button goes.
    (this.isSheet() ? this.popup.element?.querySelector<HTMLElement>('[role=listbox]') : this.field().nativeElement)?.focus();
    this.source()?.tryAgain();
  }

  protected onSearch(event: Event): void {
    const search = (event.target as HTMLInputElement).value;
    // Set before the list opens, so that open leaves the typed letter unselected and the entries
    // below are already those of the search.
    this.search.set(search);
    this.source()?.search(search);
    this.open(event);
    // An option with just this name is made active, wherever it stands among the matches;
    // otherwise the first one is.
    this.active.set(this.positionOf(({ value }) => toPlain(value) === toPlain(search)) ?? 0);
  }

  /**
   * The order of the branches decides. Keys that move come first, as far as moveTo knows them,
   * then those that close, open or choose. Letters reach moveToLabel only in a list without
   * search; in others they fall through to the end and are typed by the browser. Branches that
   * handle a key end in preventDefault.
   */
  protected onKeydown(event: KeyboardEvent): void {
    const { key } = event;
    const isSearching = this.search() !== undefined;
    const isLetter = key.length === 1 && !event.ctrlKey && !event.metaKey;
    // A space shortly after a letter belongs to the label, as in "New York", and doesn't choose.
    // The first letter can't follow another, as the time starts at minus infinity.
    const isTyping = isLetter && event.timeStamp - this.typed.time < TYPING_PAUSE;
    const field = this.field().nativeElement;
    const position = this.isOpen() ? moveTo(key, this.active(), countOptions(this.entries()), isSearching) : undefined;
    if (position !== undefined) {
      this.active.set(position);
    } else if (key === 'Escape' && this.isOpen()) {
      // A dialog around the field stays open.
      event.stopPropagation();
      this.leave();
    } else if (key === 'Enter' || key === 'ArrowDown' || key === 'ArrowUp' || (key === ' ' && !isSearching && !isTyping)) {
      if (this.isOpen()) {
        this.choose(this.active());
      } else {
        this.open(event);
      }
    } else if (key === 'Tab' && !event.shiftKey && this.isOpen() && this.popup.element?.querySelector('button') && !this.isSheet()) {
      // The buttons stand in the popup, where the browser's own Tab order might not lead from the
      // field.
      this.popup.element.querySelector('button')!.focus();
    } else if (isLetter && !this.isSearchable()) {
      // Opening comes first, as it sets the active position from which the label is sought.
      this.open(event);
      this.moveToLabel(isTyping ? this.typed.text + key : key, event);
    } else if ((key === 'Backspace' || key === 'Delete') && event.target === field && !isSearching && this.allowClear() && this.text()) {
      this.onClearClick();
    } else {
      if (isLetter && event.target === field && !isSearching) {
        // A search takes the place of the choice, wherever the caret stands in it.
        field.select();
      }
      // Leaves without preventDefault, so the browser types the letter or moves on as usual.
      return;
    }
    event.preventDefault();
  }

  /** From the field, Tab leads to the buttons under its list, and from the last of them to the next field. */
  protected onPopupKeydown(event: KeyboardEvent): void {
    const button = (event.target as HTMLElement).closest('button');
    // Escape closes the list from a button too. Other keys on a button, such as Enter, are left to
    // the button.
    if (!button || event.key === 'Escape') {
      this.onKeydown(event);
    } else if (event.key === 'Tab' && !this.isSheet() && (event.shiftKey || !button.nextElementSibling)) {
      this.field().nativeElement.focus();
      // Going back ends at the field, so the browser must not move on. Going forward it should: it
      // starts from the field that has just got the focus and reaches the one after it.
      if (event.shiftKey) {
        event.preventDefault();
      }
    }
  }

  protected onFocusout({ relatedTarget }: FocusEvent): void {
    const next = relatedTarget as Node | null;
    // Focus that moves between the field and its popup doesn't count as leaving. A sheet is closed
    // by other means.
    if (!this.isSheet() && next !== this.field().nativeElement && !(next && this.popup.element?.contains(next))) {
      // Before close, which clears what was typed.
      this.takeTyped();
      this.close();
    }
  }

  /** Closes, and the keyboard is back at the field. */
  protected leave(): void {
    this.close();
    this.field().nativeElement.focus();
  }

  /** Whoever has typed the whole name of an option means it. */
  private takeTyped(): void {
    const typed = toPlain(this.search() ?? '').trim();
    const named = typed ? this.loaded().filter(({ value }) => toPlain(value).trim() === typed) : [];
    // Two options of the same name leave open which one is meant, so neither is taken. One that is
    // chosen already stays as it is, where choose would take it away.
    if (named.length !== 1 || this.chosen().has(String(named[0]!.key))) return;
    this.change(this.isMultiple() ? [...this.keys(), named[0]!.key] : named[0]!.key);
  }

  private change(value: SelectValue): void {
    // A correction may replace the value. Field and form both get the corrected one, so they can't
    // differ.
    const corrected = this.correct ? this.correct(value) : value;
    this.value.set(corrected);
    this.onChange(corrected);
  }

  /** Letters typed in one go are the beginning of a label; the same letter again leads to the next one. */
  private moveToLabel(text: string, { key, timeStamp }: KeyboardEvent): void {
    const beginsWith = (start: string) => (option: SelectOption) => toPlain(option.value).startsWith(toPlain(start));
    // The same letter again looks behind the active option. A longer beginning includes it: after
    // "b" has led to "Berlin", "be" stays there. If nothing begins with "bb", the second "b" leads
    // to the next label with b.
    const next = this.positionOf(beginsWith(key), this.active() + 1);
    this.active.update((active) => (text === key ? next : (this.positionOf(beginsWith(text), active) ?? next)) ?? active);
    this.typed = { text, time: timeStamp };
  }

  /** Of the first matching option from the given position on, then from the top. */
  private positionOf(isWanted: (option: SelectOption) => boolean, from = 0): number | undefined {
    // Only entries with an option count. With matches at 2 and 7, a search from 5 gives 7 and one
    // from 8 gives 2; without matches the result is undefined.
    const matches = this.entries().filter(({ option }) => option && isWanted(option));
    return (matches.find(({ position }) => position >= from) ?? matches[0])?.position;
  }
}
