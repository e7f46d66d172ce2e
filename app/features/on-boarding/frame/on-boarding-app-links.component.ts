/*
 * Prepares what is shown about the phone app: the brand, the entries for Android and iOS, and
 * whether the screen is that of a phone. Whether the links are wanted at all is worked out by
 * showLinks in OnBoardingStatusService.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';

/** Where to get the organization's phone app. */
@Component({
  selector: 'on-boarding-app-links, [onBoardingAppLinks]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyMediaUrlPipe, ExternalHrefDirective, ImageUrlPipe],
  templateUrl: './on-boarding-app-links.component.html',
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto auto;
      gap: var(--space-5);
      align-items: center;
      justify-content: center;
    }

    ul {
      display: grid;
      gap: var(--space-3);
      padding: 0;
      list-style: none;
    }

    img {
      display: block;
    }
  `,
})
export class OnBoardingAppLinksComponent {
  protected readonly brand = window.company.title;
  /** A phone can't read a code on its own screen. */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * One of the two platforms can be missing, since showLinks is content with either, so they have
   * to be checked one by one.
   */
  protected readonly apps = window.company.mobileApps;
}
