/*
 * Thin wrappers that give the owner's frame its header, sidebar and mobile navigation out of
 * components shared between roles.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RoleHeaderComponent } from '../header/role-header.component';
import { RoleMobileNavComponent } from '../mobile-nav/role-mobile-nav.component';
import { SidebarNavigationComponent } from '../sidebar/sidebar-navigation.component';

/**
 * The role is a literal, so this header stays the owner's whatever the user signal says.
 */
@Component({
  selector: 'owner-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RoleHeaderComponent],
  template: `<role-header [role]="'owner'" />`,
})
export class OwnerHeaderComponent {}

/**
 * Nothing is passed in, so the sidebar has to find its entries itself.
 */
@Component({
  selector: 'owner-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SidebarNavigationComponent],
  template: `<sidebar-navigation />`,
})
export class OwnerNavComponent {}

@Component({
  selector: 'owner-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RoleMobileNavComponent],
  template: `<role-mobile-nav />`,
})
export class OwnerMobileNavComponent {}
