/*
 * Gives its template two flags, whether protection is on and whether window.isApp is set, both
 * read once when the component is created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { TermsComponent } from '@app/ui/display/page-pieces/terms.component';
import { CaptchaService } from '../api/captcha.service';

/** What has to stand under every form that is protected against robots. */
@Component({
  selector: 'captcha-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective, TermsComponent],
  templateUrl: './captcha-terms.component.html',
  styles: `
    terms {
      color: var(--muted);
      font-size: var(--text-xs);
    }
  `,
  host: { class: 'captcha-terms-host d-block m-t-20' },
})
export class CaptchaTermsComponent {
  /**
   * A plain boolean is enough: the service fixes it from the configuration when it is built.
   */
  protected readonly isEnabled = inject(CaptchaService).isEnabled;
  protected readonly isApp = window.isApp;
}
