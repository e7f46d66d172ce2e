/*
 * One button with two meanings, chosen by the width at the moment of the click: from xl on it
 * flips the pin, so that a second click undoes the first, and below xl it asks for the sidebar to
 * open, so that a second click doesn't close it.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import type { ButtonSize } from '@app/ui/buttons/button-base.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { SidebarService } from './sidebar.service';

/** Pins the sidebar beside the page where there is room for it, and else opens it over the page. */
@Component({
  selector: 'sidebar-open',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  template: `
    <button
      btn-icon
      type="button"
      i18n-title
      title="Open sidebar"
      color="neutral"
      icon="ri-menu-line"
      transparent
      data-test="toggle-sidebar"
      [size]="size()"
      [attr.aria-expanded]="sidebarService.isOpen()"
      (click)="isMediaXl() ? sidebarService.togglePinSidebar() : sidebarService.openSidebar()"
    ></button>
  `,
  styles: `
    .md {
      width: 38px;
      height: 38px;
      margin-inline: 4px;
    }
  `,
})
export class SidebarOpenComponent {
  readonly size = input<ButtonSize>('sm');

  /**
   * With requireSync the media observable has to emit as it is subscribed, or toSignal throws
   * here; in return the signal doesn't start as undefined.
   */
  protected readonly isMediaXl = toSignal(inject(MediaService).mediaMin('xl'), { requireSync: true });
  protected readonly sidebarService = inject(SidebarService);
}
