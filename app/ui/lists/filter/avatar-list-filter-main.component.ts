/*
 * A form control for choosing people, split into a few avatars and a menu for the rest. The owner
 * pushes the people in through setOptions and ends the loading state through setIsLoading. An
 * inner FormControl holds the choice: clicks change it and are reported to the outer form, while
 * values from outside are written into it without being reported back. Which avatars and menu
 * entries count as chosen is derived from that inner control.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AvatarMenuComponent } from '../../display/avatar/avatar-menu.component';
import { AvatarBorderDirective } from '../../display/avatar/avatar-parts';
import { AvatarComponent } from '../../display/avatar/avatar.component';
import { MenuAvatarItemDirective, MenuAvatarTextDirective } from '../../display/menu/menu-avatar-item.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { ControlChoiceItemDirective } from '../../forms/choices/control-choice-item.directive';
import { type ChoiceKey, ControlRadioGroupComponent } from '../../forms/choices/control-radio-group.component';
import { KitControlBase, provideControl } from '../../forms/controls/kit-control-base';
import { SelectType } from '../../forms/options/select-type.options';

export interface AvatarOption {
  key: ChoiceKey;
  name: string;
  avatar?: unknown;
}

type Chosen = ChoiceKey | ChoiceKey[];

/** Filters by people: the first few as avatars, the others in a menu behind them. Whoever loads them hands them over. */
@Component({
  selector: 'avatar-list-filter-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarBorderDirective,
    AvatarComponent,
    AvatarMenuComponent,
    ControlChoiceItemDirective,
    ControlRadioGroupComponent,
    MenuAvatarItemDirective,
    MenuAvatarTextDirective,
    ReactiveFormsModule,
    TooltipDirective,
  ],
  templateUrl: './avatar-list-filter-main.component.html',
  styles: `
    .people {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      min-height: 32px;
    }

    .skeleton-animation {
      width: 34px;
      height: 34px;
      border-radius: 50%;
    }

    :host(.sm) .skeleton-animation {
      width: 26px;
      height: 26px;
    }
  `,
  host: { '[class]': 'size()' },
  providers: provideControl(() => AvatarListFilterMainComponent),
})
export class AvatarListFilterMainComponent extends KitControlBase<Chosen> {
  readonly type = input<SelectType | `${SelectType}`>(SelectType.Multiple);
  readonly name = input('');
  /** So many stand beside the menu. */
  readonly countMainItems = input(3);
  readonly deselect = input(false, { transform: booleanAttribute });
  readonly size = input<'sm' | 'md'>('md');

  /**
   * Set by method, not by input. The order decides who stands in front: with five people and a
   * count of 3, the first three are avatars and the last two go into the menu.
   */
  private readonly options = signal<readonly AvatarOption[]>([]);
  /**
   * Starts as true, and setOptions does not change it. The owner has to call setIsLoading(false)
   * as well.
   */
  protected readonly isLoading = signal(true);
  protected readonly main = computed(() => this.options().slice(0, this.countMainItems()));
  protected readonly additional = computed(() => this.options().slice(this.countMainItems()));
  protected readonly skeletons = computed(() => Array.from({ length: this.countMainItems() }));

  protected readonly control = new FormControl<Chosen | null>(null);
  /**
   * Follows valueChanges, so it is undefined until the control first emits, and it sees only
   * changes that emit.
   */
  private readonly chosen = toSignal(this.control.valueChanges);
  /**
   * Brings every form of the value to a list: null or undefined gives [], a single key 4 gives
   * [4], and [0, 1] stays as it is. The key 0 survives, since ?? replaces only null and undefined.
   */
  protected readonly keys = computed(() => [this.chosen() ?? []].flat());
  /**
   * Tells whether somebody behind the menu is chosen, who would otherwise not be visible among the
   * avatars.
   */
  protected readonly isInMenu = computed(() => this.additional().some(({ key }) => this.keys().includes(key)));

  constructor() {
    super();
    // takeUntilDestroyed without an argument needs an injection context, so this belongs in the
    // constructor.
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((value) => {
      // A value from the outer form must not be sent back to it as if the user had chosen it.
      if (this.isWriting) return;
      this.onTouched();
      // Unchoosing the last person leaves [], which is reported as null, so that an empty choice
      // and no filter are the same to the form.
      this.onChange(Array.isArray(value) && !value.length ? null : value);
    });
  }

  /**
   * True only during writeValue. That is enough because setValue emits synchronously, before the
   * flag is reset.
   */
  private isWriting = false;

  setOptions(options: readonly AvatarOption[]): void {
    this.options.set(options);
  }

  setIsLoading(isLoading: boolean): void {
    this.isLoading.set(isLoading);
  }

  /**
   * The control has to emit here: with emitEvent false, chosen would miss the value and the
   * avatars would show the old choice. The flag keeps the emission from the outer form instead.
   */
  override writeValue(value: Chosen | null): void {
    this.isWriting = true;
    this.control.setValue(value);
    this.isWriting = false;
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    // Enabling or disabling emits a value change by default, which the subscription would report
    // as a choice by the user.
    this.control[isDisabled ? 'disable' : 'enable']({ emitEvent: false });
  }
}
