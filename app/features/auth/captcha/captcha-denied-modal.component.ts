/*
 * Gives its template the support address for a visitor whose token was refused;
 * CaptchaService.showDeniedModal imports it on demand and opens it without data.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { ModalModule } from '@app/ui/modal/modal.module';

/** For somebody whom the API host takes for a robot. */
@Component({
  selector: 'captcha-denied-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EmailComponent, MediaDesktopDirective, ModalModule],
  templateUrl: './captcha-denied-modal.component.html',
  styles: `
    i {
      margin-right: var(--space-2);
      color: var(--danger);
    }
  `,
})
export class CaptchaDeniedModalComponent {
  /**
   * Read once on creation; without a configured address the template still gets a string, not
   * undefined.
   */
  protected readonly supportEmail = inject(AppConfigService).supportEmail ?? '';
}
