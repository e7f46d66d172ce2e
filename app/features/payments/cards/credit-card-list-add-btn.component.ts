/*
 * Draws the button that leads to a new card: a click goes to CreditCardActionService, and the
 * button is disabled while the user service answers yes to isLandlordAdmin.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { CreditCardActionService } from './credit-card-action.service';

@Component({
  selector: 'credit-card-list-add-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective],
  template: `
    <button
      btn
      data-test="add-card"
      i18n
      icon="ri-add-line"
      type="button"
      [disabled]="isForbidden()"
      (click)="creditCardActionService.add()"
    >
      Add new card
    </button>
  `,
})
export class CreditCardListAddBtnComponent {
  private readonly userService = inject(UserService);

  protected readonly creditCardActionService = inject(CreditCardActionService);
  /**
   * A function, so the user is looked at again whenever the template is checked.
   */
  protected readonly isForbidden = () => this.userService.isLandlordAdmin();
}
