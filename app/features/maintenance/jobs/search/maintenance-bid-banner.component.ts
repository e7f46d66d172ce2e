import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { MaintenanceBidDataState, MaintenanceBidHelper } from '../api/maintenance-bid.helper';

const texts: Partial<Record<MaintenanceBidDataState, string>> = {
  [MaintenanceBidDataState.VerifiedBusiness]: $localize`Get a job! All you need is to get verified and activate your Business Profile`,
  [MaintenanceBidDataState.ProvettaBusiness]: $localize`Run a Background check report to get access to all available jobs. You also need to activate your Business Profile`,
  [MaintenanceBidDataState.Business]: $localize`Get a job! You also need to activate your Business Profile`,
  [MaintenanceBidDataState.Verified]: $localize`Get a job! You also need to get verified.`,
  [MaintenanceBidDataState.Provetta]: $localize`Run a Background check report to get access to all available jobs.`,
};

/** What a service pro still has to do before they can bid. */
@Component({
  selector: 'maintenance-bid-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule],
  template: `
    @if (text(); as text) {
      <explanation-banner type="warning" [attr.data-po]="state()">
        <explanation-banner-description>{{ text }}</explanation-banner-description>
      </explanation-banner>
    }
  `,
})
export class MaintenanceBidBannerComponent {
  private readonly user = inject(UserService).user;

  protected readonly state = computed(() => MaintenanceBidHelper.getDataState(this.user()));
  protected readonly text = computed(() => texts[this.state()]);
}
