/*
 * Shows a company's `logo_icon`, whose address `CompanyMediaUrlPipe` finds by the company's id.
 * The same id picks the title for the alternative text, so both change together.
 */
import { AvatarSizeDirective } from './avatar-size.directive';
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';

/** The square logo of an organization: of the page's own one, unless another is named. */
@Component({
  selector: 'company-avatar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyMediaUrlPipe],
  hostDirectives: [{ directive: AvatarSizeDirective, inputs: ['size'] }],
  host: { '[class.is-shadow]': 'isShadow()' },
  template: `<img width="32" height="32" [src]="'logo_icon' | companyMediaUrl: company()" [alt]="alt()" />`,
  styleUrl: './company-avatar.component.css',
})
export class CompanyAvatarComponent {
  /**
   * The default is read as the component is created, so `window.company` has to be there by then.
   */
  readonly company = input(window.company.id);
  readonly isShadow = input(false, { transform: booleanAttribute });

  protected readonly alt = computed(() => $localize`${window.company.config.titles[this.company()]} logo`);
}
