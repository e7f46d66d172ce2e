/*
 * Gives the professional dashboard tags of its own for header, navigation and mobile navigation,
 * each a wrapper without state around a component from elsewhere in the shell.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RoleHeaderComponent } from '../header/role-header.component';
import { RoleMobileNavComponent } from '../mobile-nav/role-mobile-nav.component';
import { SidebarNavigationComponent } from '../sidebar/sidebar-navigation.component';

/**
 * The only one of the three that passes a role on; the wrapped navigations get no input from here.
 */
@Component({
  selector: 'professional-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RoleHeaderComponent],
  template: `<role-header [role]="'professional'" />`,
})
export class ProfessionalHeaderComponent {}

@Component({
  selector: 'professional-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SidebarNavigationComponent],
  template: `<sidebar-navigation />`,
})
export class ProfessionalNavComponent {}

@Component({
  selector: 'professional-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RoleMobileNavComponent],
  template: `<role-mobile-nav />`,
})
export class ProfessionalMobileNavComponent {}
