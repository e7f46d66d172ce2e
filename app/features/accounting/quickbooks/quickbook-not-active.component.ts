/*
 * Explains the export to QuickBooks Online and starts the authorization. The address comes in from
 * the parent, is checked by safeAddress at the click and then opened in the same tab. From there
 * on the browser leaves the app, so the component has no result to wait for and no output to emit.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { AccountingSettingsFaqUrlConfig } from '../settings/api/accounting-settings-faq-url-config';
import { quickbookRight } from './quickbook-action.service';

/** Leads to QuickBooks Online, which asks whether it may be connected. */
@Component({
  selector: 'quickbook-not-active',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ExplanationMessageComponent, LinkDirective, PermissionTooltipDirective, SettingsModule, SupportSiteUrlDirective],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title data-test="quickbook-stub-title" i18n>QuickBooks Online</settings-fieldset-title>
      </settings-fieldset-header>
      <settings-fieldset-body>
        <p i18n>
          If you use QuickBooks Online, {{ company }} can export your data (customers and vendors, invoices and payments) into your
          QuickBooks account. You need to authorize to connect to your QuickBooks Online account.
          <a data-test="learn-more" link [supportSiteUrl]="faq">Learn more</a>
        </p>
        <explanation-message i18n>
          Make sure the currency of your properties corresponds with the Home Currency set in QuickBooks Online account.
        </explanation-message>
        <footer>
          <button *permissionTooltip="right" btn data-test="activate" i18n type="button" (click)="activate()">Activate</button>
        </footer>
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
      text-wrap: pretty;
    }

    footer {
      display: flex;
      justify-content: flex-end;
      margin-top: var(--space-5);
    }
  `,
})
export class QuickbookNotActiveComponent {
  /**
   * Matches the authorization_uri of a Quickbook that isn't connected; a connected one has no such
   * field.
   */
  readonly authorizationUri = input('');

  /**
   * Taken in a field initializer because inject works only while the component is being created,
   * not later in a click handler.
   */
  private readonly bar = inject(LoadingBarService).useRef();
  protected readonly company = window.company.title;
  protected readonly faq = AccountingSettingsFaqUrlConfig.QUICKBOOKS;
  /**
   * The template can reach only members of the class, so the imported constant is handed on here
   * for the permission tooltip.
   */
  protected readonly right = quickbookRight;

  /**
   * Checks first, then shows the loading bar, then leaves. The input is read at the click, so an
   * address that the parent has renewed in the meantime is the one that counts.
   */
  protected activate(): void {
    const address = safeAddress(this.authorizationUri());
    // Without a usable address the click ends here. This has to come before the bar starts, or it
    // would run with no page on its way.
    if (!address) return;
    // Not stopped in this method: it bridges the time until the other page replaces this one.
    this.bar.start();
    // Unlike replace, assign keeps this page in the history, so the back button can return to it.
    location.assign(address);
  }
}
