/*
 * Shows a settings block that offers a data export, with a link to a support article, and leaves
 * the export itself to the parent. The article path comes in through a required input and goes to
 * the link; a click on the button goes out as an event. The component keeps no state and sends no
 * request.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';

@Component({
  selector: 'profile-export',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, LinkDirective, SettingsModule, SupportSiteUrlDirective],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title data-test="title" i18n>Export data</settings-fieldset-title>
        <settings-fieldset-description data-test="description">
          <ng-container i18n>Export your data for backup or other purposes.</ng-container>&ngsp;
          <a link data-test="learn-more" i18n [supportSiteUrl]="articleLink()">Learn more</a>
        </settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        <button btn-default data-test="export" i18n size="sm" type="button" (click)="exportClick.emit()">Export</button>
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    settings-fieldset-body {
      text-align: right;
    }
  `,
})
export class ProfileExportComponent {
  /** Path of the article about it. */
  readonly articleLink = input.required<string>();
  /**
   * Emits without a value, so the parent has to know for itself what to export.
   */
  readonly exportClick = output();
}
