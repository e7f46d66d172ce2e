/*
 * Frames a tab of the business profile: heading, tabs, a notice with the public address, and below
 * it the content the tab brings along. The record page loads the profile through the store, and
 * the record template then renders the tab's own template with that profile as its implicit value.
 * The notice depends on the user and not on the profile: it shows a link while the page is open,
 * and otherwise says that it is closed, with a way to the switch if the tab asks for one.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, computed, contentChild, inject, input } from '@angular/core';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { SettingsRecordLayoutComponent } from '@app/features/settings/shared/settings-record-layout.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { AccountProfileState, FetchAccountProfile } from '../api/account-profile.state';
import { BusinessProfileRoute } from '../api/business-profile-route';
import type { ProfessionalProfile } from '../api/professional-profile';
import { BusinessProfileTabsComponent } from './business-profile-tabs.component';

/** The frame of both tabs, with the public address. The template in it gets the profile: `<ng-template let-profile>`. */
@Component({
  selector: 'business-profile-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BusinessProfileTabsComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    LinkDirective,
    NgTemplateOutlet,
    RouterLinkDirective,
    SettingsRecordLayoutComponent,
  ],
  template: `
    <settings-record-layout heading="Business profile" i18n-heading [name]="name()" [page]="page">
      <business-profile-tabs ngProjectAs="tabs" />
      <ng-template #record let-profile>
        <explanation-message data-test="public-page">
          <explanation-message-description>
            @if (isOpen()) {
              <ng-container i18n>Customers find you here:</ng-container>&ngsp;
              <a link rel="noopener" target="_blank" [href]="address()">{{ shownAddress() }}</a>
            } @else {
              <ng-container i18n>Your public page {{ shownAddress() }} is closed. Only you see what stands here.</ng-container>
              @if (hasSwitchLink()) {
                &ngsp;<a i18n link [routerLink]="switchLink">Open it</a>
              }
            }
          </explanation-message-description>
        </explanation-message>
        <div class="m-panel-main-shadow settings-sections">
          <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: profile }" />
        </div>
      </ng-template>
    </settings-record-layout>
  `,
  styles: `
    explanation-message {
      display: block;
      margin-bottom: var(--space-4);
      overflow-wrap: anywhere;
    }
  `,
})
export class BusinessProfileLayoutComponent {
  /** Of the tab, in the trail. */
  readonly name = input.required<string>();
  /** The switch that opens the page stands in the other tab. */
  readonly hasSwitchLink = input(false);

  private readonly siteUrlService = inject(SiteUrlService);
  private readonly store = storeWith(AccountProfileState);
  private readonly user = inject(UserService).user;
  /**
   * The tab must put an ng-template inside the layout. Without one, reading this signal throws,
   * because the query is required.
   */
  protected readonly content = contentChild.required(TemplateRef);
  protected readonly switchLink = BusinessProfileRoute.JobPreferences;
  /**
   * Follows the user signal, so the notice changes as soon as the user does, without loading the
   * profile again. Missing settings or website count as closed.
   */
  protected readonly isOpen = computed(() => !!this.user().settings?.website?.is_inited);
  /**
   * The subdomain comes from the user as well, so an address given while the screen is open shows
   * up here by itself.
   */
  protected readonly address = computed(() => this.siteUrlService.getPublicUrl(undefined, this.user().subdomain));
  /**
   * For reading only: the leading scheme is cut off, while the link itself keeps the full address.
   * The pattern is anchored, so nothing further along is touched.
   */
  protected readonly shownAddress = computed(() => this.address().replace(/^https?:\/\//, ''));

  /**
   * The id never changes, so moving between tabs is not a change of record. Loading goes through
   * an action, and held points at the profile in the store. That store outlives a single tab,
   * which is how both tabs get by with one request.
   */
  protected readonly page = new RecordPage<ProfessionalProfile>({
    // Everybody has one.
    id: () => 'own',
    load: () => this.store.dispatch(new FetchAccountProfile()),
    held: this.store.selectSignal(AccountProfileState.profile),
  });
}
