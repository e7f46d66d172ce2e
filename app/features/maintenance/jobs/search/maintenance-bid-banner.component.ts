/*
 * Warns service pros about missing steps, in a sentence with links to where each step is done. The
 * user signal is reduced to a data state, the state picks a row of text pieces, and the template
 * draws the pieces one after another. A state that has no row gives undefined, and then no banner
 * is drawn.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { BusinessProfileRoute } from '@app/features/business-profile/api/business-profile-route';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { MaintenanceBidDataState, MaintenanceBidHelper } from '../api/maintenance-bid.helper';

/**
 * Sentences are cut into pieces so that links can stand within translated text. A piece without
 * `link` becomes a plain span.
 */
interface Piece {
  text: string;
  link?: string;
}

const plain = (text: string): Piece => ({ text });
/**
 * Leads to the same wizard as `programme`; only the words differ.
 */
const identity = { text: $localize`get verified`, link: VerificationRoute.Wizard };
const programme = { text: $localize`Background check`, link: VerificationRoute.Wizard };
const profile = { text: $localize`Business Profile`, link: BusinessProfileRoute.JobPreferences };
/**
 * Starts with a space because it follows a finished sentence. Angular drops blank space between
 * template tags by default, so the pieces have to bring their own.
 */
const needsProfile = plain($localize` You also need to activate your `);

/**
 * Partial, because Ready has nothing to announce and so no row here. The order in an array is the
 * order of reading: Business gives "Get a job!", then " You also need to activate your ", then the
 * link "Business Profile".
 */
const texts: Partial<Record<MaintenanceBidDataState, Piece[]>> = {
  [MaintenanceBidDataState.VerifiedBusiness]: [
    plain($localize`Get a job! All you need is to `),
    identity,
    plain($localize` and activate your `),
    profile,
  ],
  [MaintenanceBidDataState.ProvettaBusiness]: [
    plain($localize`Run a `),
    programme,
    plain($localize` report to get access to all available jobs.`),
    needsProfile,
    profile,
  ],
  [MaintenanceBidDataState.Business]: [plain($localize`Get a job!`), needsProfile, profile],
  [MaintenanceBidDataState.Verified]: [plain($localize`Get a job! You also need to `), identity, plain('.')],
  [MaintenanceBidDataState.Provetta]: [plain($localize`Run a `), programme, plain($localize` report to get access to all available jobs.`)],
};

/** What a service pro still has to do before they can bid. */
@Component({
  selector: 'maintenance-bid-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, LinkDirective, RouterLinkDirective],
  template: `
    @if (text(); as pieces) {
      <explanation-banner type="warning" [attr.data-po]="state()">
        <explanation-banner-description>
          @for (piece of pieces; track $index) {
            @if (piece.link) {
              <a link [routerLink]="piece.link">{{ piece.text }}</a>
            } @else {
              <span>{{ piece.text }}</span>
            }
          }
        </explanation-banner-description>
      </explanation-banner>
    }
  `,
})
export class MaintenanceBidBannerComponent {
  private readonly user = inject(UserService).user;

  /**
   * Besides choosing the text, it is written to the banner's `data-po` attribute, so the page
   * shows which case applied.
   */
  protected readonly state = computed(() => MaintenanceBidHelper.getDataState(this.user()));
  protected readonly text = computed(() => texts[this.state()]);
}
