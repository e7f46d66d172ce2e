/*
 * Shows three colours as a column of swatches, each with its label and its colour value. The rows
 * are derived from the `colors` input and follow it when it changes. The template tracks them by
 * label, so a new colour updates a row in place.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

export interface StateColors {
  normal: string;
  hover: string;
  active: string;
}

/** The colours of an element at rest, under the pointer and pressed. */
@Component({
  selector: 'guideline-color-palette',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (row of rows(); track row.label) {
      <div>
        <i [style.background]="row.color"></i> {{ row.label }} <small>{{ row.color }}</small>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      color: var(--ink);
      font-size: var(--text-xs);
    }

    div {
      display: flex;
      gap: var(--space-2);
      align-items: center;

      &:first-child i {
        border-radius: 6px 6px 0 0;
      }

      &:last-child i {
        border-radius: 0 0 6px 6px;
      }
    }

    i {
      width: 28px;
      height: 22px;
    }

    small {
      font-size: inherit;
    }
  `,
})
export class GuidelineColorPaletteComponent {
  readonly colors = input.required<StateColors>();

  /**
   * The order is that on the screen: the styles round the top of the first swatch and the bottom
   * of the last. The labels must differ, because the rows are tracked by them.
   */
  protected readonly rows = computed(() => [
    { label: 'Normal', color: this.colors().normal },
    { label: 'Hover', color: this.colors().hover },
    { label: 'Active', color: this.colors().active },
  ]);
}
