/*
 * Lets the landlord choose between a free subdomain and a custom domain, and shows the address at
 * which the site is found. The page reads the domain request; if there is one, an effect moves the
 * choice to custom. Choosing the subdomain while a request exists means deleting it, so the
 * landlord is asked first and the choice goes back if the answer is no. After a change the page is
 * reloaded, and the address and the custom section follow from the new record.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import {
  ControlRadioCardActionsDirective,
  ControlRadioCardDescriptionDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { distinctUntilChanged, map } from 'rxjs';
import type { DomainRequest } from '../../api/domain-request';
import { DomainStatusHelper } from '../../api/domain-request';
import { DomainApi } from '../../api/domain.api';
import { DomainConfig, WebsiteConfig } from '../../api/website-config';
import { WebsiteSettingsSection } from '../website-settings-section';
import { DomainEditComponent } from './domain-edit.component';
import { WebsiteDomainActionsService } from './website-domain-actions.service';
import { WebsiteSubdomainComponent } from './website-subdomain.component';

/**
 * The values serve as keys of the radio cards and as the value of the form control. The component
 * below doesn't send this choice to the host: what is stored is whether a request exists.
 */
export enum WebsiteDomainType {
  /** Below the service's host. */
  Sub = 'sub',
  /** At the landlord's own domain. */
  Custom = 'custom',
}

/** Where visitors find the site. */
@Component({
  selector: 'website-domain',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardActionsDirective,
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    DomainEditComponent,
    LinkDirective,
    PicklineFormsModule,
    RecordFailureComponent,
    SettingsModule,
    SupportSiteUrlDirective,
    WebsiteSubdomainComponent,
  ],
  template: `
    @if (page.record(); as held) {
      <div class="m-panel-main-shadow settings-sections">
        <settings-fieldset>
          <settings-fieldset-header>
            <settings-fieldset-title i18n>Website address</settings-fieldset-title>
            <settings-fieldset-description>
              <ng-container i18n>Visitors find your homes at</ng-container>&ngsp;
              <a data-test="address" link rel="noopener" target="_blank" [href]="address()">{{ address() }}</a>
            </settings-fieldset-description>
          </settings-fieldset-header>
          <settings-fieldset-body>
            <control-radio-group aria-label="Website address" i18n-aria-label name="domain-type" [formControl]="form.controls.domainType">
              <control-radio-card data-test="sub" [key]="Type.Sub">
                <control-radio-card-title i18n>Free subdomain</control-radio-card-title>
                <control-radio-card-description i18n>A name of your choice below our address.</control-radio-card-description>
                <control-radio-card-actions><a i18n link [supportSiteUrl]="articles.sub">Learn more</a></control-radio-card-actions>
              </control-radio-card>
              <control-radio-card data-test="custom" [key]="Type.Custom">
                <control-radio-card-title i18n>Custom domain</control-radio-card-title>
                <control-radio-card-description i18n> A domain that you own. Our team connects it for you. </control-radio-card-description>
                <control-radio-card-actions><a i18n link [supportSiteUrl]="articles.custom">Learn more</a></control-radio-card-actions>
              </control-radio-card>
            </control-radio-group>
          </settings-fieldset-body>
        </settings-fieldset>
        @if (value().domainType === Type.Sub) {
          <website-subdomain [settings]="settings()" />
        } @else {
          <domain-edit [data]="held.request" (dataChange)="page.reload()" />
        }
      </div>
    } @else if (page.hasFailed()) {
      <record-failure [page]="page" />
    } @else {
      <div aria-busy="true" class="m-panel-main-shadow view-skeleton skeleton-animation"></div>
    }
  `,
  styles: `
    a[data-test='address'] {
      overflow-wrap: anywhere;
    }

    control-radio-card-actions {
      padding: 0 var(--space-4) var(--space-3);
    }

    .view-skeleton {
      min-height: 240px;
    }
  `,
  providers: [WebsiteDomainActionsService],
})
export class WebsiteDomainComponent extends WebsiteSettingsSection {
  private readonly domainApi = inject(DomainApi);
  private readonly siteUrlService = inject(SiteUrlService);
  private readonly websiteDomainActionsService = inject(WebsiteDomainActionsService);
  protected readonly Type = WebsiteDomainType;
  protected readonly articles = { sub: WebsiteConfig.articleUrls.FAQ_SUBDOMAIN, custom: DomainConfig.articleUrls.FAQ_SETUP };
  /**
   * Starts at the subdomain, which is where a landlord without a request begins. An existing
   * request moves it to custom once the page has loaded.
   */
  protected readonly form = new FormGroup({ domainType: new FormControl(WebsiteDomainType.Sub, { nonNullable: true }) });
  /**
   * Decides which section stands below the cards. It follows the choice and not the stored
   * request, so somebody without a request can open the custom section and begin one.
   */
  protected readonly value = controlValueSignal(this.form);

  /**
   * The record is an object around the request, so that having no request is still a loaded
   * record: { request: undefined } passes the template's first condition, while a bare undefined
   * would not and would leave the skeleton in place.
   */
  protected readonly page = new RecordPage<{ request?: DomainRequest }>({
    // A constant, as load takes no id and asks for the landlord's own request.
    id: () => 'own',
    load: () => this.domainApi.get(withoutNotice()).pipe(map((request) => ({ request }))),
  });
  /**
   * Undefined both while nothing is loaded and when there is no request, so on its own it can't
   * tell the two apart.
   */
  private readonly request = computed(() => this.page.record()?.request);
  protected readonly address = computed(() => {
    const request = this.request();
    // The non-null assertion in the next branch leans on this check being false for an undefined
    // status.
    return DomainStatusHelper.isActive(request?.status)
      ? `https://${request!.domain}`
      : this.siteUrlService.getPublicUrl(undefined, this.settings().subdomain);
  });

  constructor() {
    super();
    const { domainType } = this.form.controls;
    // Depends on the request alone: setting the control runs its listeners at once, and untracked
    // keeps the signals they read from becoming dependencies too. Without a request it does
    // nothing, so after a deletion the choice stays where it is.
    effect(() => {
      const request = this.request();
      // Somebody who has begun to ask for a domain isn't sent back when the site is read again.
      if (request) untracked(() => domainType.setValue(WebsiteDomainType.Custom));
    });
    // distinctUntilChanged drops a value that is set twice, such as custom set by the effect after
    // the landlord has picked it by hand.
    domainType.valueChanges.pipe(distinctUntilChanged(), takeUntilDestroyed()).subscribe((type) => {
      const request = this.request();
      // Without a request, changing cards is a mere change of view. Custom starts nothing here
      // either, which is why returnToSubdomain can set it back through the same control.
      if (type === WebsiteDomainType.Sub && request) void this.returnToSubdomain(request);
    });
  }

  /**
   * The card already stands at the subdomain when the question opens. Say the landlord answers no:
   * the control goes back to custom, the listener sees custom and does nothing, and a later click
   * on the subdomain asks again, since the last value seen is no longer sub.
   */
  private async returnToSubdomain({ id }: DomainRequest): Promise<void> {
    // After a deletion the choice is left at the subdomain. The reload is what brings a record
    // without the request, and with it the subdomain's address.
    if (await this.websiteDomainActionsService.delete(id)) this.page.reload();
    else this.form.controls.domainType.setValue(WebsiteDomainType.Custom);
  }
}
