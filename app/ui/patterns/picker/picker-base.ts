import {
  Directive,
  type DoCheck,
  Injector,
  type OnInit,
  type Signal,
  booleanAttribute,
  computed,
  inject,
  input,
  model,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { type FormControl, NgModel } from '@angular/forms';
import { Subject, pairwise, startWith, switchMap } from 'rxjs';
import { getBoundControl, injectBoundControl } from '../../forms/controls/bound-control';
import type { SelectOption } from '../../forms/options/select-option';
import { SelectType } from '../../forms/options/select-type.options';
import type { SelectKey, SelectSettings, SelectValue } from '../../forms/select/select-settings';
import type { SelectSource } from '../../forms/select/select-source';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { isSameValue } from '../../services/is-same-value';
import { PickedValueDirective } from './picked-value.directive';

/** The place of a picker in its form, whatever its options are and wherever they come from. Drawn by `<picker-field>`. */
@Directive({ host: { class: 'picker pkl-form' }, hostDirectives: [PickedValueDirective] })
export abstract class PickerBase implements DoCheck, OnInit {
  /** Where the host calls the field otherwise than the form does. */
  readonly name = input('');
  readonly label = input('');
  readonly placeholder = input('');
  readonly allowClear = input(false, { transform: booleanAttribute });
  /** Whether the only option there is gets chosen by itself. */
  readonly preselect = input(false, { transform: booleanAttribute });
  readonly type = input<SelectType | `${SelectType}`>(SelectType.Single);
  readonly settings = model<SelectSettings>();

  abstract readonly options: Signal<readonly SelectOption[] | undefined>;
  readonly source?: SelectSource;
  /** Whether a stand-in keeps the place of the field. */
  readonly isStarting: Signal<boolean> = signal(false);
  /** Whether it can't tell what there is, or what is chosen. */
  readonly isHelpless: Signal<boolean> = signal(false);
  readonly test: string = 'picker';

  protected readonly injector = inject(Injector);
  private readonly validation = signal<ValidationFieldDirective | null>(null);
  /** Those that the picker's own element is given. */
  readonly messages = computed(() => this.validation()?.validationField() ?? {});

  private readonly binding = injectBoundControl();
  private readonly bound = signal<FormControl<SelectValue> | undefined>(undefined);
  private readonly controls = new Subject<FormControl<SelectValue>>();
  private readonly value = inject(PickedValueDirective).value;
  /** The chosen ids. A form may hold an empty text or 0 for none. */
  protected readonly keys = computed(() => [this.value() ?? []].flat().filter(Boolean), { equal: isSameValue });

  /** Chosen before the question was another one: what the new list doesn't offer of it goes. */
  private doubtful: readonly SelectKey[] = [];

  constructor() {
    this.controls
      .pipe(
        switchMap((control) => control.valueChanges),
        takeUntilDestroyed(),
      )
      .subscribe((value) => {
        this.value.set(value);
        if (this.binding instanceof NgModel && value !== this.binding.viewModel) this.binding.viewToModelUpdate(value);
      });
  }

  get control(): FormControl<SelectValue> {
    return this.bound() ?? getBoundControl(this.binding);
  }

  ngOnInit(): void {
    this.validation.set(this.injector.get(ValidationFieldDirective, null, { self: true, optional: true }));
  }

  /** The binding finds its control later than the picker starts, and may exchange it. */
  ngDoCheck(): void {
    const control = getBoundControl(this.binding);
    if (control === this.bound()) return;
    this.bound.set(control);
    this.value.set(control.value);
    this.controls.next(control);
  }

  choose(key: SelectKey): void {
    this.control.setValue(this.type() === SelectType.Multiple ? [...this.keys(), key] : key);
  }

  /** Stands for a stored choice that nobody offers any more. */
  protected lost(key: SelectKey): SelectOption {
    return { key, value: this.source?.isForbidden() ? $localize`Hidden from you` : $localize`No longer available` };
  }

  /** Loads the options anew for each question, such as a filter that follows another field. */
  protected loadFor(question: () => unknown, load: () => void): void {
    toObservable(computed(() => ({ asked: question(), keys: this.keys() }), { equal: isSameValue }))
      .pipe(startWith(undefined), pairwise(), takeUntilDestroyed())
      .subscribe(([before, now]) => {
        if (before && isSameValue(before.asked, now!.asked)) return;
        // A record that is laid into the form brings both at once, or before anybody has touched it.
        const { control } = this;
        const isUsers = !!before && isSameValue(before.keys, now!.keys) && (control.root === control || control.root.dirty);
        this.doubtful = isUsers ? now!.keys : [];
        load();
      });
  }

  protected get isInDoubt(): boolean {
    return this.doubtful.length > 0;
  }

  /** Once all is known that there is to choose. */
  protected dropOthers(offered: readonly { id: SelectKey }[]): void {
    const gone = this.doubtful.filter((key) => !offered.some(({ id }) => String(id) === String(key)));
    this.doubtful = [];
    const left = this.keys().filter((key) => !gone.includes(key));
    if (left.length < this.keys().length) this.control.setValue(this.type() === SelectType.Multiple ? left : null);
  }

  /** What a record has brought along is never replaced. */
  protected chooseOnly(options: readonly SelectOption[]): void {
    if (this.preselect() && options.length === 1 && !this.keys().length) this.choose(options[0]!.key);
  }
}
