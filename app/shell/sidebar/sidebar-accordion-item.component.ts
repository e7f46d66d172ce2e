import { ChangeDetectionStrategy, Component, computed, contentChildren, signal } from '@angular/core';
import { SIDEBAR_LINK } from './sidebar-link';

/** A group of pages under its header, or a single link. */
@Component({
  selector: '[sidebarAccordionItem]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.active]': 'isActive()', '[class.open]': 'isOpen()', '[class.at-once]': 'isAnimationOff()' },
  template: `
    <ng-content select="[sidebarAccordionToggle]" />
    <div class="entries"><ng-content /></div>
  `,
})
export class SidebarAccordionItemComponent {
  readonly isOpen = signal(false);
  /** Whether the current page is one of the group. */
  readonly isActive = computed(() => this.links().some((link) => link.isActive()));

  protected readonly isAnimationOff = signal(false);
  private readonly links = contentChildren(SIDEBAR_LINK, { descendants: true });

  animationsDisable(isOff: boolean): void {
    this.isAnimationOff.set(isOff);
  }
}
