/*
 * Shows a progress banner with a picture, whatever text the parent projects into it, and a link to
 * an example file. The link target comes from IMPORT_CONFIG and passes through the apiUrl pipe
 * before it becomes the href, so one step serves every import that provides its own config.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiUrlPipe } from '@app/core/http/api-url.pipe';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import {
  BannerActionDirective,
  BannerDescriptionDirective,
  BannerImageDirective,
  BannerTitleDirective,
} from '../display/banners/banner-slots';
import { BannerComponent } from '../display/banners/banner.component';
import { ImageUrlPipe } from '../services/media/image-url.pipe';
import { IMPORT_CONFIG } from './import-config';

/** Offers an example of the file. Its content says what the file may hold. */
@Component({
  selector: 'import-template-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApiUrlPipe,
    BannerActionDirective,
    BannerComponent,
    BannerDescriptionDirective,
    BannerImageDirective,
    BannerTitleDirective,
    BtnDefaultDirective,
    ImageUrlPipe,
  ],
  template: `
    <banner type="progress">
      <banner-image>
        <img alt="File template" height="90" i18n-alt width="90" [src]="'shared/import/import-template.svg' | imageUrl" />
      </banner-image>
      <banner-title i18n>Download an example</banner-title>
      <banner-description><ng-content /></banner-description>
      <banner-action>
        <a btn-default data-test="example" i18n rel="noopener" target="_blank" [href]="template | apiUrl">Download an example</a>
      </banner-action>
    </banner>
  `,
})
export class ImportTemplateStepComponent {
  /**
   * inject runs while this field is initialised, so IMPORT_CONFIG must be resolvable where the
   * step is created. The value is read once and is not a signal.
   */
  protected readonly template = inject(IMPORT_CONFIG).TEMPLATE;
}
