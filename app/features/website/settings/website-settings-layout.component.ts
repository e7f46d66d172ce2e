/*
 * Frames a settings tab with its heading, the tab links, the check of rights and the loading of
 * the site. The site lives in the store: page starts FetchWebsite and takes its record from there,
 * so a section that saves and reads again refreshes the frame as well. open works out from the
 * site which tabs can be used, and this decides both which links are shown and whether the tab's
 * own template or an explanation is rendered. When the frame is destroyed, ResetWebsite is
 * dispatched.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, DestroyRef, TemplateRef, computed, contentChild, inject, input } from '@angular/core';
import { safePath } from '@app/core/http/safe-address';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { storeWith } from '@app/core/store-with';
import { SettingsRecordLayoutComponent } from '@app/features/settings/shared/settings-record-layout.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import type { Website } from '../api/website';
import { WebsiteRoute, WebsiteTab } from '../api/website-route';
import { WebsiteLayout } from '../api/website-terms';
import { editRight } from './website-settings-section';
import { FetchWebsite, ResetWebsite, WebsiteSettingsState } from './website-settings.state';

/**
 * Record makes the compiler ask for a name when a tab is added. The texts are worked out once, as
 * the module loads, so translations loaded at run time have to be in place before that.
 */
const names: Record<WebsiteTab, string> = {
  [WebsiteTab.Domain]: $localize`Domain`,
  [WebsiteTab.Configuration]: $localize`Configuration`,
  [WebsiteTab.Contact]: $localize`Team & contact info`,
};

/** The frame of all tabs. The template in it gets the site: `<ng-template let-website>`. */
@Component({
  selector: 'website-settings-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    LinkDirective,
    NgTemplateOutlet,
    RouterLinkDirective,
    SettingsRecordLayoutComponent,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    <settings-record-layout
      heading="Website"
      i18n-heading
      [back]="redirectUrl()"
      [isForbidden]="!mayView()"
      [isReadOnly]="!mayEdit()"
      [name]="names[tab()]"
      [page]="page"
    >
      <tabs>
        <a data-test="domain" [tabLink]="route.Domain">{{ names.domain }}</a>
        @if (open().configuration) {
          <a data-test="configuration" [tabLink]="route.Configuration">{{ names.configuration }}</a>
        }
        @if (open().contact) {
          <a data-test="contact" [tabLink]="route.Contact">{{ names.contact }}</a>
        }
      </tabs>
      <ng-template #record let-website>
        @if (open()[tab()]) {
          <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: website }" />
        } @else {
          <explanation-message data-test="closed">
            <explanation-message-description>
              @if (website.is_active) {
                <ng-container i18n>This belongs to the company website. Choose it in the website sitemap first.</ng-container>&ngsp;
                <a i18n link [routerLink]="route.Configuration">Open the sitemap</a>
              } @else {
                <ng-container i18n>Your listing website isn’t active. Activate it first.</ng-container>&ngsp;
                <a i18n link [routerLink]="route.Domain">Go there</a>
              }
            </explanation-message-description>
          </explanation-message>
        }
      </ng-template>
    </settings-record-layout>
  `,
  styles: `
    explanation-message {
      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class WebsiteSettingsLayoutComponent {
  /**
   * Takes the enum or its plain text value, so a template can name the tab with a simple
   * attribute.
   */
  readonly tab = input.required<WebsiteTab | `${WebsiteTab}`>();

  private readonly store = storeWith(WebsiteSettingsState);
  private readonly website = this.store.selectSignal(WebsiteSettingsState.website);
  private readonly from = routeParamSignal('redirectUrl');
  /**
   * Required, so a tab that puts no ng-template into the layout fails when this is read. Being a
   * template, its sections aren't created until the outlet renders it, and a closed tab doesn't
   * create them.
   */
  protected readonly content = contentChild.required(TemplateRef);
  protected readonly mayView = permissionSignal({ section: PermissionSection.WebsiteSettings, action: PermissionAction.View });
  /**
   * Uses the same editRight as the sections do, so the frame's read-only state and their own
   * checks can't drift apart.
   */
  protected readonly mayEdit = permissionSignal(editRight);
  protected readonly names = names;
  /**
   * The parameter comes in through the route, so it goes through safePath before it becomes the
   * target of the way back.
   */
  protected readonly redirectUrl = computed(() => safePath(this.from()));
  protected readonly route = WebsiteRoute;
  /**
   * The keys have to match the values of WebsiteTab, because the template looks up the current tab
   * in this object.
   */
  protected readonly open = computed(() => {
    // While no site is loaded it counts as active and basic, so the configuration link is there
    // and the contact link isn't. The defaults step in for undefined, not for null.
    const { is_active = true, layout = WebsiteLayout.Basic } = this.website() ?? {};
    // The domain tab stays open because the switch that activates the site is on it. In the order
    // domain, configuration, contact, an inactive site gives true, false, false; an active one
    // with the basic layout true, true, false; an active one with the extended layout three times
    // true.
    return { domain: true, configuration: is_active, contact: is_active && layout === WebsiteLayout.Extended };
  });

  /**
   * The id is a function that reads mayView when it is asked, and gives null instead of 'own' to
   * somebody who may not view the settings.
   */
  protected readonly page = new RecordPage<Website>({
    // Every account has one.
    id: () => (this.mayView() ? 'own' : null),
    // The action fills the store and held shows the page what is there. The record therefore also
    // changes when FetchWebsite is dispatched elsewhere, as WebsiteSettingsService does after a
    // write.
    load: () => this.store.dispatch(new FetchWebsite()),
    held: this.website,
  });

  /**
   * The state belongs to the store and isn't bound to the life of this component, hence the action
   * on leaving. The hook is set here because inject needs an injection context.
   */
  constructor() {
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ResetWebsite()));
  }
}
