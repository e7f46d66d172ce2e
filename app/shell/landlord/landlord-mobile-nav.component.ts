/*
 * Puts the "Create new" menu in the middle of the shared bottom navigation, as a list item whose
 * trigger class gives it the look of a round button.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MobileNavigationComponent } from '../mobile-nav/mobile-navigation.component';
import { CreateNewActionsComponent } from './create-new-actions.component';

@Component({
  selector: 'landlord-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreateNewActionsComponent, MobileNavigationComponent],
  template: `
    <mobile-navigation>
      <li createNewActions role="menuitem" triggerClass="create-new"></li>
    </mobile-navigation>
  `,
})
export class LandlordMobileNavComponent {}
