/*
 * Draws the heading, the tabs and the permission check that both settings pages share, and gets
 * the settings for them. A page puts its own template inside; the `#record` template here renders
 * it and hands the record on as `$implicit`, which is what `let-settings` binds in the page. The
 * record comes from the store: `load` dispatches the fetch, the state keeps the answer, and `held`
 * reads it back.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { storeWith } from '@app/core/store-with';
import { SettingsRecordLayoutComponent } from '@app/features/settings/shared/settings-record-layout.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { MaintenanceSettingsRoute } from '../api/maintenance-route';
import type { MaintenanceSettingsAnswer } from './api/settings-maintenance.api';
import { FetchMaintenanceSettings, MaintenanceSettingsState } from './maintenance-settings.state';

/** The frame of both pages. The template in it gets the settings: `<ng-template let-settings>`. */
@Component({
  selector: 'maintenance-settings-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, SettingsRecordLayoutComponent, TabLinkDirective, TabsComponent],
  host: { 'data-test': 'settings-workorders-layout' },
  template: `
    <settings-record-layout heading="Maintenance settings" i18n-heading [isForbidden]="!mayView()" [name]="name()" [page]="page">
      <tabs>
        <a data-test="request-settings" i18n [tabLink]="route.Request">Request settings</a>
        <a data-test="automation-settings" i18n [tabLink]="route.Automation">Automation settings</a>
      </tabs>
      <ng-template #record let-settings>
        <div class="m-panel-main-shadow settings-sections">
          <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: settings }" />
        </div>
      </ng-template>
    </settings-record-layout>
  `,
})
export class MaintenanceSettingsLayoutComponent {
  /** Of the page, in the trail. */
  readonly name = input.required<string>();

  private readonly store = storeWith(MaintenanceSettingsState);
  /**
   * A page has to put a template inside the layout: with none there, reading this throws.
   */
  protected readonly content = contentChild.required(TemplateRef);
  protected readonly mayView = permissionSignal({ section: PermissionSection.Requests, action: PermissionAction.View });
  protected readonly route = MaintenanceSettingsRoute;

  /**
   * Without the view right the id is null and nothing is fetched; the spec counts no GET for such
   * a member.
   */
  protected readonly page = new RecordPage<MaintenanceSettingsAnswer>({
    // Every account has them once.
    id: () => (this.mayView() ? 'own' : null),
    // The dispatch brings no settings itself. They arrive through `held`, which also follows later
    // updates, so a saved change reaches the sections without another fetch.
    load: () => this.store.dispatch(new FetchMaintenanceSettings()),
    held: this.store.selectSignal(MaintenanceSettingsState.settings),
  });
}
