/*
 * Demonstrates the ways to link or copy an address, each beside the markup that produces it,
 * followed by samples of the settings list and fieldsets. The page has no logic of its own: the
 * directives and components it imports do the work, and its two fields only hand values to the
 * template. Since the examples are live, a change in one of those directives shows up here at
 * once.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PublicSiteUrlPipe } from '@app/core/links/public-site-url.pipe';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { SettingsModule } from '../settings/settings.module';
import { CopyToClipboardBtnComponent } from '../small/copy-to-clipboard-btn.component';
import { CopyToClipboardDirective } from '../small/copy-to-clipboard.directive';
import { ExternalHrefDirective } from './external-href.directive';
import { FaqUrlConfig } from './faq-url-config';
import { SupportSiteUrlDirective } from './support-site-url.directive';

/**
 * An address can be given as a plain attribute when it is fixed, or in brackets when it is
 * computed, as the pipe does with the host and a subdomain. The example with the javascript:
 * scheme is there to show the refusal: ExternalHrefDirective accepts only http and https, so that
 * link gets no href and a click on it does nothing. The code samples write their angle brackets as
 * entities, because the template would otherwise create the elements instead of showing the text.
 * The links inside the settings samples lead back to this page, so trying them out goes nowhere
 * else.
 */
@Component({
  selector: 'guideline-links',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CopyToClipboardBtnComponent,
    CopyToClipboardDirective,
    ExternalHrefDirective,
    LinkDirective,
    PublicSiteUrlPipe,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  template: `
    <section>
      <h2>Links that leave</h2>
      <div class="examples">
        <div>
          <a externalHref="https://example.com/terms?from=keystead" link>Another site</a>
          <code>&lt;a externalHref="https://…"&gt;</code>
        </div>
        <div>
          <a externalHref="javascript:alert(1)" link>Not an address</a>
          <code>&lt;a externalHref="javascript:…"&gt;</code>
        </div>
        <div>
          <a link [supportSiteUrl]="help">Help for landlords</a>
          <code>&lt;a [supportSiteUrl]="FaqUrlConfig.LANDLORD"&gt;</code>
        </div>
        <div>
          <a link [externalHref]="host | publicSiteUrl: 'olivia'">A landlord’s site</a>
          <code>&lt;a [externalHref]="host | publicSiteUrl: user.subdomain"&gt;</code>
        </div>
        <div>
          <copy-to-clipboard-btn text="A text to copy" />
          <code>&lt;copy-to-clipboard-btn text="…"&gt;</code>
        </div>
        <div>
          <button btn-default copyToClipboard="https://example.com" type="button">Copy link</button>
          <code>&lt;button copyToClipboard="…"&gt;</code>
        </div>
      </div>
    </section>

    <settings-list>
      <settings-item icon="ri-account-circle-line">
        <settings-item-title><a href="/guideline/links">Account settings</a></settings-item-title>
        <settings-item-description>Lets you control and update account information and enable other products.</settings-item-description>
        <settings-item-links><a href="/guideline/links" link>Profile</a><a href="/guideline/links" link>Security</a></settings-item-links>
      </settings-item>
      <settings-item icon="ri-hand-heart-line">
        <settings-item-title><a href="/guideline/links">Affiliate program</a></settings-item-title>
        <settings-item-description>Earn the commission for recommending our product.</settings-item-description>
        <settings-item-links><a href="/guideline/links" link>Referrals</a></settings-item-links>
      </settings-item>
    </settings-list>

    <section>
      <form settingsFieldset>
        <settings-fieldset-header>
          <settings-fieldset-title>Account mode</settings-fieldset-title>
          <settings-fieldset-description>You can switch between account modes at any time.</settings-fieldset-description>
        </settings-fieldset-header>
        <settings-fieldset-body><button btn-default type="button">Update</button></settings-fieldset-body>
      </form>
      <settings-fieldset settingsFieldsetProportionalWidth>
        <settings-fieldset-header><settings-fieldset-title>Notices</settings-fieldset-title></settings-fieldset-header>
        <settings-fieldset-body>The fields have two thirds of the width.</settings-fieldset-body>
      </settings-fieldset>
    </section>
  `,
})
export default class LinksGuideline {
  /**
   * Templates can't reach window, so the host is copied into a field, once, when the page is
   * created.
   */
  protected readonly host = window.company.host;
  /**
   * An imported constant is likewise out of the template's reach and has to be a member of the
   * class.
   */
  protected readonly help = FaqUrlConfig.LANDLORD;
}
