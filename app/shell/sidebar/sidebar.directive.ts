import { Directive, ElementRef, NgZone, afterRenderEffect, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SidebarAnimation } from '@app/ui/display/page-pieces/sidebar-animation';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { SwipeDirective } from '@app/ui/swipe/swipe.directive';
import { SidebarService } from './sidebar.service';
// Directives have no styles of their own.
import './sidebar.css';

/** The frame of the navigation. It opens for the pointer and for the keyboard, and a finger pushes it out. */
@Directive({
  selector: '[sidebar]',
  hostDirectives: [SwipeDirective],
  host: { class: 'm-sidebar', tabindex: '-1', '[class.visible]': 'sidebarService.isOpen()' },
})
export class SidebarDirective {
  protected readonly sidebarService = inject(SidebarService);
  private readonly mediaService = inject(MediaService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** From there on a rail stays in view while the sidebar is closed. */
  private readonly hasRail = toSignal(this.mediaService.mediaMin('lg'), { requireSync: true });
  private opener: HTMLElement | null = null;

  constructor() {
    const swipe = inject(SwipeDirective);
    effect(() => {
      const translateXValue = this.hasRail() ? '0px' : '100%';
      swipe.config.set({ position: 'left', animationTime: SidebarAnimation.ANIMATION_DURATION, translateXValue });
    });
    swipe.closeStart.subscribe(() => this.sidebarService.closeSidebar());
    afterRenderEffect(() => {
      if (this.sidebarService.isOpen() && !this.hasRail()) this.takeFocus();
    });
    inject(NgZone).runOutsideAngular(() => this.listen());
  }

  private listen(): void {
    this.host.addEventListener('pointerenter', ({ pointerType }) => {
      // A finger means the icon that it touches.
      if (pointerType !== 'touch' && !this.mediaService.isMobile()) this.sidebarService.openSidebar();
    });
    this.host.addEventListener('mouseleave', () => this.mediaService.isMobile() || this.sidebarService.closeSidebar());
    this.host.addEventListener('focusin', ({ target }) => {
      if (this.hasRail() && (target as Element).matches(':focus-visible')) this.sidebarService.openSidebar();
    });
    this.host.addEventListener('focusout', ({ relatedTarget }) => {
      // A page that was chosen takes the focus: the pointer may still be here.
      if (!relatedTarget || this.host.contains(relatedTarget as Element) || this.host.matches(':hover')) return;
      this.sidebarService.closeSidebar();
    });
    this.host.addEventListener('keydown', ({ key }) => {
      if (key !== 'Escape') return;
      this.sidebarService.closeSidebar();
      if (!this.hasRail()) this.opener?.focus();
    });
  }

  /** Where it covers the page, it begins with the sidebar for the keyboard too. */
  private takeFocus(): void {
    this.opener = document.activeElement as HTMLElement | null;
    this.host.focus({ preventScroll: true });
  }
}
