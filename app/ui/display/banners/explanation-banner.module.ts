/*
 * Bundles the explanation banner with its three parts, so a template needs one import for them.
 * They are standalone, so the module has to import them before it can export them.
 */
import { NgModule } from '@angular/core';
import {
  ExplanationBannerActionsDirective,
  ExplanationBannerDescriptionDirective,
  ExplanationBannerTitleDirective,
} from './explanation-banner-slots';
import { ExplanationBannerComponent } from './explanation-banner.component';

@NgModule({
  imports: [
    ExplanationBannerActionsDirective,
    ExplanationBannerComponent,
    ExplanationBannerDescriptionDirective,
    ExplanationBannerTitleDirective,
  ],
  exports: [
    ExplanationBannerActionsDirective,
    ExplanationBannerComponent,
    ExplanationBannerDescriptionDirective,
    ExplanationBannerTitleDirective,
  ],
})
export class ExplanationBannerModule {}
