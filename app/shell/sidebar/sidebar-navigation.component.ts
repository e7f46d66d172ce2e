import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { type NavigationEntry, countOf } from '@app/core/portals/navigation';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ShellPiecesComponent } from '../frame/shell-pieces.component';
import { NavigationService } from './navigation.service';
import { SidebarAccordionItemComponent } from './sidebar-accordion-item.component';
import { SidebarAccordionToggleComponent } from './sidebar-accordion-toggle.component';
import { SidebarAccordionComponent } from './sidebar-accordion.component';
import { SidebarItemLinkComponent } from './sidebar-item-link.component';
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
    SidebarItemLinkComponent,
    SidebarAccordionItemComponent,
    SidebarAccordionToggleComponent,
    SidebarDirective,
    SidebarLogoComponent,
  ],
  template: `
    <aside sidebar i18n-aria-label aria-label="Navigation" data-test="sidebar">
      <sidebar-logo />
      <sidebar-accordion>
        <ng-content ngProjectAs="li" select="li" />
        @for (link of links(); track link.route) {
          <li sidebarAccordionItem>
            <a
              sidebarAccordionToggle
              [arrow]="false"
              [attr.data-test]="link.test"
              [counter]="count([link])"
              [icon]="link.icon"
              [routerLink]="link.route"
              >{{ link.label }}</a
            >
          </li>
        }
        @for (group of filled(); track group.key) {
          <li sidebarAccordionItem>
            <button sidebarAccordionToggle type="button" [counter]="count(group.entries)" [icon]="group.icon">{{ group.label }}</button>
            <ul>
              @for (entry of group.entries; track entry.label) {
                <li>
                  <a
                    sidebarItemLink
                    [attr.data-test]="entry.test ?? entry.label"
                    [counter]="count([entry])"
                    [otherRoute]="entry.otherRoute"
                    [queryParams]="entry.queryParams"
                    [routerLink]="entry.route"
                    >{{ entry.label }}</a
                  >
                </li>
              }
            </ul>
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
  /** For those who have too many pages to see all at once. */
  readonly groups = input<readonly { key: NavigationEntry['group']; icon: string; label: string }[]>([]);

  private readonly counters = inject(CounterService).counterStore;
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly navigation = inject(NavigationService);
  /**
   * A mobile viewport adds the entries of the group phone, sorted in by their place: Rent, Keys
   * becomes Rent, Messages, Keys.
   */
  protected readonly links = computed(() =>
    this.isMobile() ? this.navigation.links('sidebar', 'phone') : this.navigation.links('sidebar'),
  );
  /**
   * Without groups the entries aren't asked for and the result is empty. A group that gets no
   * entry is dropped, so that no toggle opens an empty list: of home and phone with a single
   * entry, in home, just home remains. The copies are new at each run, which is why the template
   * tracks them by key; two groups must not share one.
   */
  protected readonly filled = computed(() => {
    const entries = this.groups().length ? this.navigation.entries() : [];
    const filled = this.groups().map((group) => ({ ...group, entries: entries.filter((entry) => entry.group === group.key) }));
    return filled.filter((group) => group.entries.length);
  });

  /**
   * Takes a list, so that a single link and a whole group are counted alike. A page link shows no
   * badge for 0.
   */
  protected count(entries: readonly NavigationEntry[]): number {
    return countOf(entries, this.counters());
  }
}
