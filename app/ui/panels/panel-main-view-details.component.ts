import { _IdGenerator } from '@angular/cdk/a11y';
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type TemplateRef,
  ViewEncapsulation,
  booleanAttribute,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { BtnIconDirective } from '../buttons/btn-icon.directive';
import { ModalCloseDirective } from '../modal/close/modal-close.directive';
import type { ModalRef } from '../modal/modal-ref';
import { ModalService } from '../modal/modal.service';
import { MediaService } from '../services/viewport/media.service';

/** A section that phones show as one line of summary; a tap on it opens the whole in a dialog. */
@Component({
  selector: 'panel-main-view-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The summary and the section are filled from outside.
  encapsulation: ViewEncapsulation.None,
  imports: [NgTemplateOutlet],
  templateUrl: './panel-main-view-details.component.html',
  styleUrl: './panel-main-view-details.component.css',
  host: { class: 'panel-main-view-details' },
})
export class PanelMainViewDetailsComponent {
  /** The line alone says everything. */
  readonly isDisableModal = input(false, { transform: booleanAttribute });

  protected readonly isMobile = inject(MediaService).isMobile;
  /** "Open", and what. */
  protected readonly buttonId = inject(_IdGenerator).getId('section-');
  protected readonly titleId = `${this.buttonId}-title`;
  private readonly modalService = inject(ModalService);
  private readonly section = viewChild.required<TemplateRef<unknown>>('section');
  private readonly modal = signal<ModalRef | undefined>(undefined);

  constructor() {
    const close = () => this.modal()?.close();
    inject(MediaService).mediaMobile$.pipe(skip(1), takeUntilDestroyed()).subscribe(close);
    inject(DestroyRef).onDestroy(close);
  }

  /** The section exists once: in the page, or in the dialog. */
  protected get isInPlace(): boolean {
    return !this.isMobile() && !this.modal();
  }

  protected open(): void {
    const modal = this.modalService.openSide(this.section(), { ariaLabelledBy: this.titleId });
    this.modal.set(modal);
    modal.afterClosed$.subscribe(() => this.modal.set(undefined));
  }
}

/** In the header of such a section: its icon, or on phones the way back. */
@Component({
  selector: 'panel-main-view-details-side-item, [panelMainViewDetailsSideItem]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, ModalCloseDirective],
  template: `
    @if (isMobile()) {
      <button
        btn-icon
        modalClose
        transparent
        type="button"
        color="neutral"
        data-test="close-panel-modal"
        icon="ri-arrow-left-s-line"
        title="Back"
        i18n-title
      ></button>
    } @else {
      <i aria-hidden="true" [class]="'panel-main-icon ' + icon()"></i>
    }
  `,
  host: { class: 'panel-main-view-details-side-item' },
})
export class PanelMainViewDetailsSideItemComponent {
  readonly icon = input('ri-user-2-line');
  protected readonly isMobile = inject(MediaService).isMobile;
}
