import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, TemplateRef, contentChild, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { storeWith } from '@app/core/store-with';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PermissionPlaceholderComponent } from '@app/ui/permissions/permission-placeholder.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import type { ApplicationSettings } from '../api/application-settings';
import { SettingsApplicationRoute } from '../api/settings-application-route';
import { editRight } from './application-settings-section';
import { ApplicationSettingsState, ClearApplicationSettings, InitApplicationSettings } from './application-settings.state';

/** The frame of all tabs. The template in it gets the settings, `<ng-template let-settings>`; what has `settingsAside` stands beside it. */
@Component({
  selector: 'application-settings-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    NgTemplateOutlet,
    PermissionPlaceholderComponent,
    RecordFailureComponent,
    RouterLinkDirective,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="settingsLink"></a>
        }
        <header-page-title i18n>Rental applications</header-page-title>
      </header-page-left>
    </header-page>
    <tabs>
      <a data-test="form" i18n [tabLink]="route.Form">Form</a>
      <a data-test="terms" i18n [tabLink]="route.Terms">Terms</a>
      <a data-test="fee" i18n [tabLink]="route.Fee">Fee</a>
    </tabs>
    @if (!mayView()) {
      <permission-placeholder />
    } @else if (page.record(); as settings) {
      @if (!mayEdit()) {
        <explanation-message>
          <explanation-message-description i18n>
            You can look at these settings, but not change them. Please contact the main account administrator for details.
          </explanation-message-description>
        </explanation-message>
      }
      <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: settings }" />
    } @else if (page.hasFailed()) {
      <record-failure [page]="page" />
    } @else {
      <div aria-busy="true" class="m-panel-main-shadow view-skeleton skeleton-animation"></div>
    }
  `,
  styles: `
    tabs,
    explanation-message {
      display: block;
      margin-bottom: var(--space-4);
    }

    .view-skeleton {
      min-height: 320px;
    }
  `,
})
export class ApplicationSettingsLayoutComponent implements OnInit {
  /** Of the tab, in the trail. */
  readonly name = input.required<string>();

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly store = storeWith(ApplicationSettingsState);
  protected readonly content = contentChild.required(TemplateRef);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly mayView = permissionSignal({ section: PermissionSection.ApplicationsSettings, action: PermissionAction.View });
  protected readonly mayEdit = permissionSignal(editRight);
  protected readonly route = SettingsApplicationRoute;
  protected readonly settingsLink = SettingsRoute.List;

  protected readonly page = new RecordPage<ApplicationSettings>({
    // Every account has them once.
    id: () => (this.mayView() ? 'own' : null),
    load: () => this.store.dispatch(new InitApplicationSettings()),
    held: this.store.selectSignal(ApplicationSettingsState.settings),
  });

  constructor() {
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ClearApplicationSettings()));
  }

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Settings`, this.settingsLink);
    this.breadcrumbService.addCrumb(this.name());
  }
}
