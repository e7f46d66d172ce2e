/*
 * An effect follows the router: after a successful navigation it opens the first group that is
 * active and closes the others, or closes them all if none is.
 */
import { ChangeDetectionStrategy, Component, contentChildren, effect, inject, untracked } from '@angular/core';
import { RouterStateService } from '@app/core/router/router-state.service';
import { SidebarAccordionItemComponent } from './sidebar-accordion-item.component';

/** The navigation, one group of it open at a time, and below it what else belongs in the sidebar. */
@Component({
  selector: 'sidebar-accordion',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'js-sidebar__menu flex-height' },
  template: `
    <nav class="sidebar-menu" i18n-aria-label aria-label="Main">
      <ul class="menu-items main-menu-items">
        <ng-content select="li" />
      </ul>
    </nav>
    <ng-content />
  `,
})
export class SidebarAccordionComponent {
  private readonly groups = contentChildren(SidebarAccordionItemComponent);

  constructor() {
    const { lastSuccessfulNavigation } = inject(RouterStateService);
    effect(() => {
      // Read for its dependency alone: without it a navigation within the active group would not
      // run the effect again, and another group opened meanwhile would stay open.
      lastSuccessfulNavigation();
      this.openActive();
    });
  }

  openActive(): void {
    const active = this.groups().find((group) => group.isActive());
    untracked(() => this.openOnly(active));
  }

  openOnly(open: SidebarAccordionItemComponent | undefined): void {
    for (const group of this.groups()) group.isOpen.set(group === open);
  }
}
