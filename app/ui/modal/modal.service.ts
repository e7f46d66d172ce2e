import { Dialog } from '@angular/cdk/dialog';
import { OVERLAY_DEFAULT_CONFIG } from '@angular/cdk/overlay';
import type { ComponentType } from '@angular/cdk/portal';
import { Injectable, Injector, NgZone, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { LoadingService } from '../services/progress/loading.service';
import { NotifyService } from '../notify/notify.service';
import { MediaService } from '../services/viewport/media.service';
import { OPEN_MODALS } from './close/modal-parent-lookup';
import { type ConfirmData, confirmDefaults, confirmLeaveDefaults } from './confirm/confirm-data.options';
import { ModalConfirmComponent } from './confirm/modal-confirm.component';
import type { DataOf, ModalContent, ModalRefOf, OptionsFor, ResultOf } from './modal-base';
import { ModalContainerComponent } from './modal-container.component';
import { ModalRef } from './modal-ref';
import { ModalScrollStrategy } from './modal-scroll.strategy';
import { holdTyped } from './typed-ahead';

const FOCUS_TIME = 200;

// In the browser's top layer, dialogs would cover the notices.
const BELOW_NOTICES = { provide: OVERLAY_DEFAULT_CONFIG, useValue: { usePopover: false } };

/** Opens every dialog of the current generation. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly dialog = Injector.create({ parent: inject(Injector), providers: [Dialog, BELOW_NOTICES] }).get(Dialog);
  private readonly loadingService = inject(LoadingService);
  private readonly mediaService = inject(MediaService);
  private readonly notifyService = inject(NotifyService);
  private readonly zone = inject(NgZone);

  /** The open modals, the oldest first. */
  readonly modals = inject(OPEN_MODALS);

  open<Content extends ModalContent>(content: Content, ...[options = {}]: OptionsFor<Content>): ModalRefOf<Content> {
    const known = this.modals.find(({ id }) => id === options.id);
    if (known && !known.isClosing) return known as ModalRefOf<Content>;
    // There, they would cover its first fields.
    if (this.mediaService.isMobile()) this.notifyService.clear();
    // Two modals can't share an id, not even while one of them is leaving.
    known?.finish();

    let modal!: ModalRef;
    this.dialog.open(content as ComponentType<unknown>, {
      autoFocus: 'dialog',
      hasBackdrop: true,
      backdropClass: 'dialog-backdrop',
      closeOnNavigation: false,
      panelClass: 'l-dialog',
      width: '100%',
      height: '100%',
      minHeight: 'auto',
      scrollStrategy: new ModalScrollStrategy(),
      ...options,
      // The modal itself decides when it closes, since it has an exit to play.
      disableClose: true,
      closeOnDestroy: false,
      container: ModalContainerComponent,
      providers: (dialog, _config, container) => {
        modal = new ModalRef(dialog, options, container as ModalContainerComponent, () => this.confirmLeave(), this.zone);
        return [{ provide: ModalRef, useValue: modal }];
      },
    });
    this.modals.push(modal);
    modal.afterClosed$.subscribe(() => this.modals.splice(this.modals.indexOf(modal), 1));
    return modal as ModalRefOf<Content>;
  }

  /** Opens a dialog whose code arrives now: `ask(import('./note-modal.component').then((file) => file.NoteModalComponent), note)`. */
  async ask<Content extends ComponentType<unknown>>(
    content: Promise<Content>,
    data: DataOf<Content>,
  ): Promise<ResultOf<Content> | undefined> {
    const release = this.zone.runOutsideAngular(holdTyped);
    let modal: ModalRefOf<Content>;
    try {
      modal = this.open(await this.loadingService.withLoader(content), ...([{ data }] as OptionsFor<Content>));
    } finally {
      // Its field has the focus a moment later.
      this.zone.runOutsideAngular(() => setTimeout(release, FOCUS_TIME));
    }
    return ((await firstValueFrom(modal.afterClosed$)) as ResultOf<Content> | null | undefined) ?? undefined;
  }

  /** Opens a panel that slides in from the side. */
  openSide<Content extends ModalContent>(content: Content, ...[options]: OptionsFor<Content>): ModalRefOf<Content> {
    return this.open(content, ...([{ ...options, modalType: 'side' }] as OptionsFor<Content>));
  }

  /** Resolves true when the user confirms, and false however else the dialog closes. */
  async confirm(data: Partial<ConfirmData> = {}, id?: string): Promise<boolean> {
    const modal = this.open(ModalConfirmComponent, { data: this.getConfirmData(data), ...(id && { id }) });
    return !!(await firstValueFrom(modal.afterClosed$));
  }

  /** One question, however often "Back" is pressed meanwhile. */
  confirmLeave(data: Partial<ConfirmData> = {}): Promise<boolean> {
    return this.confirm(this.getConfirmLeaveData(data), 'leave');
  }

  closeAll(): void {
    for (const modal of [...this.modals].reverse()) modal.close();
  }

  getConfirmData(data: Partial<ConfirmData> = {}): ConfirmData {
    return { ...confirmDefaults, ...data };
  }

  getConfirmLeaveData(data: Partial<ConfirmData> = {}): Partial<ConfirmData> {
    return { ...confirmLeaveDefaults, ...data };
  }
}
