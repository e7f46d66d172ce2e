import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ShellPiecesComponent } from '../plain/shell-pieces.component';
import { type NavigationLink, NavigationService } from './navigation.service';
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
        @for (link of open(); track link.route) {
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
  readonly links = input.required<NavigationLink[]>();

  protected readonly counters = inject(CounterService).counterStore;
  private readonly navigation = inject(NavigationService);
  protected readonly open = computed(() => this.links().filter((link) => this.navigation.isOpen(link)));
}
