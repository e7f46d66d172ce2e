/*
 * Takes the saved cards from its parent and shows them; it loads nothing itself. The two services
 * are held for the template, one for the actions on a card and one for putting a card into words.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { CreditCard } from '../api/credit-card';
import { CreditCardService } from '../api/credit-card.service';
import { CreditCardActionService } from './credit-card-action.service';
import { CreditCardExpirationComponent } from '../pickers/credit-card-expiration.component';

/** Saved cards, as they lie in a wallet. */
@Component({
  selector: 'credit-card-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BadgeComponent, CreditCardExpirationComponent, MenuBtnIconDirective],
  templateUrl: './credit-card-list.component.html',
  styleUrl: './credit-card-list.component.css',
})
export class CreditCardListComponent {
  /**
   * A changed list has to come as a new array: the signal compares by reference, so a card pushed
   * into the old one would not be noticed.
   */
  readonly cards = input.required<readonly CreditCard[]>();

  protected readonly creditCardActionService = inject(CreditCardActionService);
  protected readonly creditCardService = inject(CreditCardService);
  protected readonly hidden = ['••••', '••••', '••••'];
}
