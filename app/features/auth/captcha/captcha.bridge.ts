/*
 * Offers the captcha service and the terms to AngularJS code; the component is downgraded because
 * AngularJS cannot use an Angular component directly.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { CaptchaService } from './api/captcha.service';
import { CaptchaTermsComponent } from './shared/captcha-terms.component';

export const bridge: LegacyBridge = {
  module: 'CaptchaModule',
  services: { CaptchaService },
  directives: { captchaTerms: downgradeComponent({ component: CaptchaTermsComponent }) },
};
