/*
 * Handles clicks on an entry of the sidebar, whose arrow input decides what it is. With an arrow
 * it opens or folds its group and reports aria-expanded; without one it acts as a link. Clicks go
 * to the sidebar service first and then to the accordion.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { SidebarAccordionItemComponent } from './sidebar-accordion-item.component';
import { SidebarAccordionComponent } from './sidebar-accordion.component';
import { SIDEBAR_LINK, type SidebarLink, activeLinkSignal } from './sidebar-link';
import { SidebarLinkIconComponent } from './sidebar-link-icon.component';
import { SidebarService } from './sidebar.service';

/** The header of a group, or without the arrow a link of its own. */
@Component({
  selector: '[sidebarAccordionToggle]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SidebarLinkIconComponent],
  providers: [{ provide: SIDEBAR_LINK, useExisting: SidebarAccordionToggleComponent }],
  host: {
    class: 'item-link',
    '[attr.aria-expanded]': 'arrow() ? group.isOpen() : null',
    '[attr.aria-current]': 'isActive() ? "page" : null',
    '(click)': 'choose()',
  },
  template: `
    <sidebar-link-icon [icon]="icon()" [counter]="counter()" />
    <span class="title"><ng-content /></span>
    @if (arrow()) {
      <i class="arrow ri-arrow-down-s-line" aria-hidden="true"></i>
    }
  `,
})
export class SidebarAccordionToggleComponent implements SidebarLink {
  readonly icon = input.required<string>();
  readonly counter = input<number>();
  readonly arrow = input(true, { transform: booleanAttribute });

  /**
   * Provided under SIDEBAR_LINK, this is also found by the surrounding item, so a header that is
   * the current page marks its whole group as active.
   */
  readonly isActive = activeLinkSignal();
  /**
   * Neither this nor the accordion is optional: outside of them the component can't be created.
   */
  protected readonly group = inject(SidebarAccordionItemComponent);
  private readonly accordion = inject(SidebarAccordionComponent);
  private readonly sidebarService = inject(SidebarService);

  protected choose(): void {
    // In the rail, a finger asks for the pages of a group, whether it is open or not.
    const isShown = this.sidebarService.isOpen() && this.group.isOpen();
    if (this.arrow()) this.sidebarService.openSidebar();
    else this.sidebarService.closeChosen();
    // Undefined stands for no group, and is passed only if the sidebar and the group were both
    // open at the click. With the sidebar closed and the group open, isShown is false, so the
    // group is passed and stays open. A link without an arrow always passes its own.
    this.accordion.openOnly(this.arrow() && isShown ? undefined : this.group);
  }
}
