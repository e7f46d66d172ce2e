/*
 * Draws a group icon that is coloured when the contact is connected and faint when not. The same
 * text serves as tooltip and as aria-label, so the state does not depend on colour alone.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';

/** Whether a contact has an account that is connected with the landlord's. */
@Component({
  selector: 'user-connection-icon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TooltipDirective],
  template: `
    <i
      class="ri-group-fill"
      role="img"
      [attr.aria-label]="isConnected() ? tooltipConnected() : tooltipNotConnected()"
      [attr.data-test]="isConnected() ? 'connected-status' : 'not-connected-status'"
      [class.is-connected]="isConnected()"
      [tooltip]="isConnected() ? tooltipConnected() : tooltipNotConnected()"
    ></i>
  `,
  styles: `
    i {
      margin-left: var(--space-1);
      color: var(--faint);

      &.is-connected {
        color: var(--brand);
      }
    }
  `,
})
export class UserConnectionIconComponent {
  readonly isConnected = input.required<boolean>();
  /**
   * A parent may replace either text to suit its contact; both defaults are translated.
   */
  readonly tooltipConnected = input($localize`Connected`);
  readonly tooltipNotConnected = input($localize`Not connected`);
}
