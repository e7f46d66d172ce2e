/*
 * Keeps a list of keys for a form beside `items`, the chips that are drawn. A chip reports back
 * through `ChipHost`, and `onAction` works out the new list, hands it to the form and then tells
 * the parent. The two lists are separate: taking a key out does not remove its chip, which stays
 * until the owner changes `items`.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild, forwardRef, input, output, signal } from '@angular/core';
import { KitControlBase, provideControl } from '../controls/kit-control-base';
import type { SelectKey } from '../select/select-settings';
import { ChipControlType, ChipHost, type ChipItem } from './chip-item';
import { ChipItemComponent } from './chip-item.component';

/** Chips over a list of keys: to look at, to choose from or to remove. */
@Component({
  selector: 'chip-control-box',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChipItemComponent, NgTemplateOutlet],
  template: `
    @for (item of items(); track item.key) {
      @if (customItem(); as template) {
        <ng-container [ngTemplateOutlet]="template" [ngTemplateOutletContext]="{ $implicit: item, isActive: isActive(item) }" />
      } @else {
        <chip-item
          [attr.data-test]="item.value"
          [class]="type()"
          [class.active]="isActive(item)"
          [isActive]="isActive(item)"
          [item]="item"
          [type]="type()"
        />
      }
    }
    @if (isShowError && errorMessage) {
      <p class="pkl-error">{{ errorMessage }}</p>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    p {
      flex-basis: 100%;
      margin-top: 0;
    }
  `,
  host: { class: 'pkl-form pkl-keystead' },
  providers: [
    ...provideControl(() => ChipControlBoxComponent),
    { provide: ChipHost, useExisting: forwardRef(() => ChipControlBoxComponent) },
  ],
})
export class ChipControlBoxComponent extends KitControlBase<SelectKey[]> implements ChipHost {
  readonly items = input<readonly ChipItem[]>([]);
  readonly type = input<ChipControlType | `${ChipControlType}`>(ChipControlType.Delete);
  readonly action = output<SelectKey>();

  protected readonly customItem = contentChild('customItem', { read: TemplateRef });
  private readonly keys = signal<readonly SelectKey[]>([]);

  override writeValue(keys: SelectKey[] | null): void {
    // A form that is empty or has been reset writes `null`, which counts as no keys.
    this.keys.set(keys ?? []);
  }

  onAction(key: SelectKey): void {
    // The filter also tells whether the key was held: an equal length means it was not. With [1]
    // held, an action on 2 leaves [1], so selecting adds it and gives [1, 2]. An action on 1
    // leaves [], and the key is gone.
    const others = this.keys().filter((other) => other !== key);
    const isAdded = this.type() !== ChipControlType.Delete && others.length === this.keys().length;
    const keys = isAdded ? [...others, key] : others;
    // Set here because the form does not write a value back to the control that reported it.
    this.keys.set(keys);
    this.onTouched();
    this.onChange(keys);
    // Comes last, so a listener finds the form already holding the new list. It is emitted even if
    // the list stayed the same.
    this.action.emit(key);
  }

  protected isActive({ key }: ChipItem): boolean {
    return this.type() === ChipControlType.Select && this.keys().includes(key);
  }
}
