import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { ModalCloseDirective } from '@app/ui/modal/close/modal-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from '@app/ui/modal/frame/modal-slots';
import { ModalComponent } from '@app/ui/modal/frame/modal.component';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';

/** For somebody whom the API host takes for a robot. */
@Component({
  selector: 'captcha-denied-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    EmailComponent,
    MediaDesktopDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalTitleDirective,
  ],
  templateUrl: './captcha-denied-modal.component.html',
  styles: `
    i {
      margin-right: var(--space-2);
      color: var(--danger);
    }
  `,
})
export class CaptchaDeniedModalComponent {
  protected readonly supportEmail = inject(AppConfigService).supportEmail ?? '';
}
