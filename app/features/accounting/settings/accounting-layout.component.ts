import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SettingsHeaderComponent } from '@app/features/settings/shared/settings-header.component';

/** The frame of a page with accounting settings, which are its content, one below the other. */
@Component({
  selector: 'accounting-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SettingsHeaderComponent],
  host: { 'data-test': 'settings-accounting-layout' },
  template: `
    <settings-header [heading]="heading()" />
    <div class="m-panel-main-shadow settings-sections"><ng-content /></div>
  `,
})
export class AccountingLayoutComponent {
  readonly heading = input.required<string>();
}
