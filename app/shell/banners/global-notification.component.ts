/*
 * Loads the current notification when it is created and shows it as a closable banner, with a
 * button if there is a link. The state has three values: undefined while the request runs, null
 * for nothing to show, and the notification itself. The host is marked busy for undefined alone,
 * so an empty or failed answer has to become null. Closing and following the button both report
 * back, but only closing removes the banner.
 */
import { ChangeDetectionStrategy, Component, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { catchError, map, of } from 'rxjs';
import type { GlobalNotification } from './global-notification';
import { GlobalNotificationUserApi } from './global-notification.api';

/** What the service has to say to everybody of a role, above their home page until they have hidden it. */
@Component({
  selector: 'global-notification',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Nothing moves down once the page is in sight.
  host: { '[attr.aria-busy]': 'notification() === undefined' },
  imports: [BtnDefaultDirective, ExplanationBannerModule, RichTextComponent],
  template: `
    @if (notification(); as shown) {
      <!-- Mostly there is none: home pages open without it. -->
      @defer (on immediate) {
        <explanation-banner canClose data-test="global-notification" (closeAction)="hide(shown)">
          <explanation-banner-description><rich-text [text]="shown.message" /></explanation-banner-description>
          @if (shown.button_link) {
            <explanation-banner-actions>
              <a
                btn-default
                data-test="details"
                rel="noopener"
                size="sm"
                target="_blank"
                [href]="shown.button_link"
                (click)="answer(shown, 'open')"
              >
                {{ shown.button_text }}
              </a>
            </explanation-banner-actions>
          }
        </explanation-banner>
      } @placeholder {
        <div aria-busy="true"></div>
      }
    }
  `,
  styles: `
    explanation-banner {
      margin-bottom: var(--space-4);
    }
  `,
})
export class GlobalNotificationComponent {
  /**
   * Has to stay above `current`, whose initializer already sends the request through it.
   */
  private readonly notificationApi = inject(GlobalNotificationUserApi);
  /** Null for none. */
  private readonly current = toSignal(
    this.notificationApi.getCurrent().pipe(
      map((notification) => notification ?? null),
      catchError(() => of(null)),
    ),
  );

  /**
   * A linked signal follows the loaded value and can still be overwritten by `hide`, which a
   * `computed` would not allow.
   */
  protected readonly notification = linkedSignal(() => this.current());

  protected hide(notification: GlobalNotification): void {
    // The banner goes before the server has answered. Null is needed here: undefined would mark
    // the host as busy again.
    this.notification.set(null);
    this.answer(notification, 'hide');
  }

  /** If it isn't heard, it is there again the next time. */
  protected answer({ id }: GlobalNotification, answer: 'hide' | 'open'): void {
    // The rejection is swallowed, since the page has nothing to do about it and it would otherwise
    // surface as an unhandled one. The banner stays hidden in this view even if the request fails.
    this.notificationApi.answer(id, answer).catch(() => undefined);
  }
}
