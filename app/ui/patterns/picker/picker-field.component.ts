/*
 * Draws whatever picker it is given, so that a picker's own template is this one element with
 * itself as input. State and options stay in the picker; here its settings are merely completed
 * with the height of a row.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { LinkDirective } from '../../buttons/link.directive';
import { LoadingInputComponent } from '../../forms/controls/loading-input.component';
import { PicklineSelectComponent } from '../../forms/select/pickline-select.component';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import type { PickerBase } from './picker-base';

/** The rows have room for two lines. */
const ITEM_HEIGHT = 46;

/** What a picker looks like: the whole template of each. */
@Component({
  selector: 'picker-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, LoadingInputComponent, PicklineSelectComponent, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './picker-field.component.html',
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--space-2);
      margin-top: 5px;
      color: var(--danger-ink);
      font-size: var(--text-sm);
    }
  `,
})
export class PickerFieldComponent {
  readonly picker = input.required<PickerBase>();

  /**
   * The height is laid over the picker's settings last and wins over one given there. The picker's
   * own object is left as it is, and settings that are undefined simply add nothing.
   */
  protected readonly settings = computed(() => ({ ...this.picker().settings(), itemHeight: ITEM_HEIGHT }));
}
