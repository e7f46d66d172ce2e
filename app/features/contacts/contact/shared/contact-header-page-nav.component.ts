/*
 * Turns the title of an address book into the trigger of a menu that links to the address books.
 * The entries are made from role labels and list routes, and narrowed first by the mode of the
 * user and then by what the navigation service reports as open. The entry for the path at hand
 * stays visible but is disabled.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserRole } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { HeaderPageNavTriggerComponent } from '@app/ui/display/menu/header-page-nav-trigger.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { UIRouter } from '@uirouter/core';
import { OwnerRoute, ProfessionalRoute, TenantRoute } from '../api/contact-route';

/** The title of an address book, which leads to the others: `<contact-header-page-nav listHeading title="Tenants" />`. */
@Component({
  selector: 'contact-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavTriggerComponent, MenuModule, RouterLinkDirective],
  template: `
    <menu menuNoApp>
      <header-page-nav-trigger menuTrigger [title]="title()" />
      @for (page of pages(); track page.route) {
        <a menuItem [attr.data-test]="page.label" [disabled]="page.route === current" [routerLink]="page.route">{{ page.label }}</a>
      }
    </menu>
  `,
})
export class ContactHeaderPageNavComponent {
  readonly title = input.required<string>();

  /**
   * Has the last word on the entries: a book that the mode allows still drops out if its page is
   * not open.
   */
  private readonly navigationService = inject(NavigationService);
  /**
   * `isPM()` decides about Owners: a plain landlord gets Tenants and Service Pros, a member of a
   * property manager's team gets Owners between them.
   */
  private readonly userService = inject(UserService);
  /**
   * Read once, when the component is created. UI-Router gives the path without query and hash, so
   * a list with filters in its query still equals its route, while the path of a single contact
   * does not.
   */
  protected readonly current = inject(UIRouter).urlService.path();
  /** Owners belong to whoever manages the homes of others. */
  protected readonly pages = computed(() =>
    [
      { label: userRolePluralI18n[UserRole.Tenant], route: TenantRoute.List },
      ...(this.userService.isPM() ? [{ label: userRolePluralI18n[UserRole.Owner], route: OwnerRoute.List }] : []),
      { label: userRolePluralI18n[UserRole.Professional], route: ProfessionalRoute.List },
    ].filter((page) => this.navigationService.isOpen(page)),
  );
}
