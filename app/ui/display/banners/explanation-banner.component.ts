import { ChangeDetectionStrategy, Component, ViewEncapsulation, booleanAttribute, computed, input, output } from '@angular/core';
import { BtnCloseDirective } from '../../buttons/btn-close.directive';
import { InfoType } from '../info-type.options';

const ICONS: Record<InfoType, string> = {
  [InfoType.Info]: 'ri-information-fill',
  [InfoType.Question]: 'ri-question-fill',
  [InfoType.Success]: 'ri-checkbox-circle-fill',
  [InfoType.Warning]: 'ri-alert-fill',
  [InfoType.Error]: 'ri-error-warning-fill',
};

/** Explains something beside the content that it is about. Who shows it also removes it, on `closeAction`. */
@Component({
  selector: 'explanation-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'explanation-banner', 'data-test': 'explanation-banner', '[class]': 'type()' },
  imports: [BtnCloseDirective],
  templateUrl: './explanation-banner.component.html',
  styleUrl: './explanation-banner.component.css',
})
export class ExplanationBannerComponent {
  readonly type = input<`${InfoType}`>(InfoType.Info);
  readonly icon = input<string>();
  readonly canClose = input(false, { transform: booleanAttribute });
  readonly closeAction = output<void>();

  protected readonly iconClass = computed(() => this.icon() ?? ICONS[this.type()]);
}
