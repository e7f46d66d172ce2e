/*
 * Shows the kinds of banners as a page of the style guide: plain ones, explanations and the strips
 * of the header. The template does the work; the class gives it the list of types and one flag.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { InfoType } from '../info-type.options';
import {
  BannerActionDirective,
  BannerDescriptionDirective,
  BannerExtraContentDirective,
  BannerImageDirective,
  BannerTitleDirective,
} from './banner-slots';
import { BannerComponent } from './banner.component';
import { ExplanationBannerModule } from './explanation-banner.module';
import { HeaderBannerContainerComponent } from './header-banner-container.component';
import { HeaderBannerComponent } from './header-banner.component';

@Component({
  selector: 'guideline-banners',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BannerActionDirective,
    BannerComponent,
    BannerDescriptionDirective,
    BannerExtraContentDirective,
    BannerImageDirective,
    BannerTitleDirective,
    BtnDefaultDirective,
    BtnDirective,
    ExplanationBannerModule,
    HeaderBannerComponent,
    HeaderBannerContainerComponent,
    LinkDirective,
  ],
  templateUrl: './banners.guideline.html',
  styles: `
    section {
      display: grid;
      gap: var(--space-3);
    }

    /* It stands above the whole page otherwise. */
    header-banner-container {
      position: static;
    }
  `,
})
export default class BannersGuideline {
  /**
   * Read from `InfoType` itself, so a type added there is in this list without a change here.
   */
  protected readonly types = Object.values(InfoType);
  /**
   * Starts true. An explanation banner keeps no such state of its own, it only emits
   * `closeAction`.
   */
  protected readonly isShown = signal(true);
}
