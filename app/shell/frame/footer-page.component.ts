import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';

@Component({
  selector: 'footer-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MediaDesktopDirective],
  template: `
    <div *mediaDesktop class="footer">
      <div class="copyright" data-test="copyright">
        <span>© {{ year }}</span>
        <span class="font-montserrat"> {{ title }}. </span>
        <span i18n>All rights reserved.</span>
      </div>
    </div>
  `,
  styles: `
    .footer {
      padding: var(--space-5) var(--space-4);
      color: var(--muted);
      font-size: var(--text-xs);
      text-align: center;
    }
  `,
})
export class FooterPageComponent {
  protected readonly title = window.company.title.toUpperCase();
  protected readonly year = getYear(new Date(), inject(UserService).masterOrSelf().time_zone);
}

/** The year of the account's own calendar: on New Year's Eve it isn't everybody's. */
export function getYear(now: Date, timeZone: string | null | undefined): string {
  // `||` lets an empty zone fall back to Chicago as well as a missing one. `Intl.DateTimeFormat`
  // throws a RangeError for a zone it doesn't know.
  return new Intl.DateTimeFormat('en', { year: 'numeric', timeZone: timeZone || 'America/Chicago' }).format(now);
}
