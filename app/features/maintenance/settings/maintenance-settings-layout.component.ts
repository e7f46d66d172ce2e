import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, TemplateRef, contentChild, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { storeWith } from '@app/core/store-with';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PermissionPlaceholderComponent } from '@app/ui/permissions/permission-placeholder.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { MaintenanceSettingsRoute } from '../api/maintenance-route';
import type { MaintenanceSettingsAnswer } from './api/settings-maintenance.api';
import { FetchMaintenanceSettings, MaintenanceSettingsState } from './maintenance-settings.state';

/** The frame of both pages. The template in it gets the settings: `<ng-template let-settings>`. */
@Component({
  selector: 'maintenance-settings-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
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
  host: { 'data-test': 'settings-workorders-layout' },
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="settingsLink"></a>
        }
        <header-page-title i18n>Maintenance settings</header-page-title>
      </header-page-left>
    </header-page>
    <tabs>
      <a data-test="request-settings" i18n [tabLink]="route.Request">Request settings</a>
      <a data-test="automation-settings" i18n [tabLink]="route.Automation">Automation settings</a>
    </tabs>
    @if (!mayView()) {
      <permission-placeholder />
    } @else if (page.record(); as settings) {
      <div class="m-panel-main-shadow">
        <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: settings }" />
      </div>
    } @else if (page.hasFailed()) {
      <record-failure [page]="page" />
    } @else {
      <div aria-busy="true" class="m-panel-main-shadow view-skeleton skeleton-animation"></div>
    }
  `,
  styles: `
    tabs {
      display: block;
      margin-bottom: var(--space-4);
    }

    .m-panel-main-shadow > ::ng-deep * {
      display: block;
      padding: var(--space-5);

      + * {
        border-top: 1px solid var(--line);
      }
    }

    .view-skeleton {
      min-height: 320px;
    }
  `,
})
export class MaintenanceSettingsLayoutComponent implements OnInit {
  /** Of the page, in the trail. */
  readonly name = input.required<string>();

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly store = storeWith(MaintenanceSettingsState);
  protected readonly content = contentChild.required(TemplateRef);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly mayView = permissionSignal({ section: PermissionSection.Requests, action: PermissionAction.View });
  protected readonly route = MaintenanceSettingsRoute;
  protected readonly settingsLink = SettingsRoute.List;

  protected readonly page = new RecordPage<MaintenanceSettingsAnswer>({
    // Every account has them once.
    id: () => (this.mayView() ? 'own' : null),
    load: () => this.store.dispatch(new FetchMaintenanceSettings()),
    held: this.store.selectSignal(MaintenanceSettingsState.settings),
  });

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Settings`, this.settingsLink);
    this.breadcrumbService.addCrumb(this.name());
  }
}
