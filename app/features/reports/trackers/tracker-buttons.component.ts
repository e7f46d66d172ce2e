/*
 * Offers the two buttons at the foot of a tracker form. Calculate is a submit button and so works
 * through the form element around it, while Clear only emits an event and leaves the emptying to
 * its parent.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';

@Component({
  selector: 'tracker-buttons',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective],
  template: `
    <button btn-default data-test="clear-button" i18n type="button" (click)="cleared.emit()">Clear</button>
    <button btn data-test="calculate-button" i18n type="submit">Calculate</button>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      justify-content: flex-end;
      padding: var(--space-4) var(--space-5);
      border-radius: 0 0 var(--radius-lg) var(--radius-lg);
      background: var(--surface-hover);
    }

    @media (max-width: 767.98px) {
      :host {
        padding-inline: var(--space-4);
      }

      button {
        flex: 1;
      }
    }
  `,
})
export class TrackerButtonsComponent {
  /**
   * Carries no value. The button behind it has the type button, since a click on it would
   * otherwise submit the form as well.
   */
  readonly cleared = output();
}
