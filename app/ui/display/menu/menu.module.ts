import { NgModule } from '@angular/core';
import { MenuAvatarItemDirective, MenuAvatarTextDirective } from './menu-avatar-item.directive';
import { MenuBtnIconDirective } from './menu-btn-icon.directive';
import { MenuBtnDirective } from './menu-btn.directive';
import { MenuCustomDirective } from './menu-custom.directive';
import { MenuItemDirective } from './menu-item.directive';
import { MenuTriggerDirective } from './menu-trigger.directive';
import { MenuComponent } from './menu.component';

/** What the template of a menu is made of. */
@NgModule({
  imports: [
    MenuAvatarItemDirective,
    MenuAvatarTextDirective,
    MenuBtnDirective,
    MenuBtnIconDirective,
    MenuComponent,
    MenuCustomDirective,
    MenuItemDirective,
    MenuTriggerDirective,
  ],
  exports: [
    MenuAvatarItemDirective,
    MenuAvatarTextDirective,
    MenuBtnDirective,
    MenuBtnIconDirective,
    MenuComponent,
    MenuCustomDirective,
    MenuItemDirective,
    MenuTriggerDirective,
  ],
})
export class MenuModule {}
