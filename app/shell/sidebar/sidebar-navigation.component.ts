import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ShellPiecesComponent } from '../frame/shell-pieces.component';
import { NavigationService } from './navigation.service';
import { SidebarAccordionItemComponent } from './sidebar-accordion-item.component';
import { SidebarAccordionToggleComponent } from './sidebar-accordion-toggle.component';
import { SidebarAccordionComponent } from './sidebar-accordion.component';
import { SidebarLogoComponent } from './sidebar-logo.component';
import { SidebarDirective } from './sidebar.directive';

/** The whole sidebar of a role with a few pages, and at its foot what else it holds. */
@Component({
  selector: 'sidebar-navigation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    RouterLinkDirective,
    ShellPiecesComponent,
    SidebarAccordionComponent,
    SidebarAccordionItemComponent,
    SidebarAccordionToggleComponent,
    SidebarDirective,
    SidebarLogoComponent,
  ],
  template: `
    <aside sidebar i18n-aria-label aria-label="Navigation" data-test="sidebar">
      <sidebar-logo />
      <sidebar-accordion>
        @for (link of links(); track link.route) {
          <li sidebarAccordionItem>
            <a
              sidebarAccordionToggle
              [arrow]="false"
              [attr.data-test]="link.test"
              [counter]="link.counter && counters()[link.counter]"
              [icon]="link.icon"
              [routerLink]="link.route"
              >{{ link.label }}</a
            >
          </li>
        }
        <div class="sidebar-extra-content">
          <shell-pieces place="sidebar-foot" />
          <ng-content />
        </div>
      </sidebar-accordion>
    </aside>
  `,
})
export class SidebarNavigationComponent {
  protected readonly counters = inject(CounterService).counterStore;
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly navigation = inject(NavigationService);
  protected readonly links = computed(() =>
    this.isMobile() ? this.navigation.links('sidebar', 'phone') : this.navigation.links('sidebar'),
  );
}
