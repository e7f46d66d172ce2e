import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { EquipmentRoute } from '@app/features/equipment/api/equipment-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { HeaderPageNavTriggerComponent } from '@app/ui/display/menu/header-page-nav-trigger.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { PropertyKeyRoute, PropertyRoute, PropertyUnitRoute } from '../api/property-route';

const pages = [
  { label: $localize`Properties`, route: PropertyRoute.List },
  { label: $localize`Units`, route: PropertyUnitRoute.List },
  { label: $localize`Keys & Locks`, route: PropertyKeyRoute.List },
  { label: $localize`Equipment`, route: EquipmentRoute.List },
  { label: $localize`Inspections`, route: '/inspection' },
];

/** The title of a list of the portfolio, which leads to the others: `<portfolio-header-page-nav listHeading title="Units" />`. */
@Component({
  selector: 'portfolio-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavTriggerComponent, MenuModule, RouterLinkActiveDirective, RouterLinkDirective],
  template: `
    <menu menuNoApp>
      <header-page-nav-trigger menuTrigger [title]="title()" />
      @for (page of open(); track page.route) {
        <a menuItem routerLinkActive [attr.data-test]="page.label" [routerLink]="page.route">{{ page.label }}</a>
      }
    </menu>
  `,
})
export class PortfolioHeaderPageNavComponent {
  readonly title = input.required<string>();

  private readonly navigationService = inject(NavigationService);
  protected readonly open = computed(() => pages.filter((page) => this.navigationService.isOpen(page)));
}
