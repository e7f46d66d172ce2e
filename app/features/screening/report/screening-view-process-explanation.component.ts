/*
 * Shows a fixed, translatable notice that background checks may take longer; it has no inputs and
 * no state, so whoever places it decides when it appears.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';

@Component({
  selector: 'screening-view-process-explanation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule],
  template: `
    <explanation-banner type="info">
      <explanation-banner-description i18n>
        Background checks may take a longer time to process due to manual verification of the records accuracy.
      </explanation-banner-description>
    </explanation-banner>
  `,
})
export class ScreeningViewProcessExplanationComponent {}
