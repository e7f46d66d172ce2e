import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';

/** The rows of a file that could not be used. */
@Component({
  selector: 'campaign-errors',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  template: '<a i18n icon="ri-download-2-line" link rel="noopener" size="sm" target="_blank" [href]="address()">Errors file</a>',
})
export class CampaignErrorsComponent {
  readonly address = input.required<string>();
}
