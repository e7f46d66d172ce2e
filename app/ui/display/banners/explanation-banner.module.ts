import { NgModule } from '@angular/core';
import {
  ExplanationBannerActionsDirective,
  ExplanationBannerDescriptionDirective,
  ExplanationBannerTitleDirective,
} from './explanation-banner-slots';
import { ExplanationBannerComponent } from './explanation-banner.component';

const pieces = [
  ExplanationBannerActionsDirective,
  ExplanationBannerComponent,
  ExplanationBannerDescriptionDirective,
  ExplanationBannerTitleDirective,
];

@NgModule({ imports: pieces, exports: pieces })
export class ExplanationBannerModule {}
