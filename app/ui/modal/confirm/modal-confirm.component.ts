import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { InfoType } from '../../display/info-type.options';
import { MediaService } from '../../services/viewport/media.service';
import { ModalCloseDirective } from '../close/modal-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from '../frame/modal-slots';
import { ModalComponent } from '../frame/modal.component';
import { ModalBase } from '../modal-base';
import type { ConfirmData } from './confirm-data.options';

/** Asks the user to confirm an action. */
@Component({
  selector: 'modal-confirm',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'flex-height' },
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalTitleDirective,
  ],
  templateUrl: './modal-confirm.component.html',
  styleUrl: './modal-confirm.component.css',
})
export class ModalConfirmComponent extends ModalBase<ConfirmData, boolean> {
  private readonly media = inject(MediaService);
  protected readonly data = this.modalRef.data;
  protected readonly isWarning = computed(() => this.data.type === InfoType.Warning && this.media.isDesktop());
}
