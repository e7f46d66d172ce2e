/*
 * Frames each tab of the application settings with the heading, the links between the tabs and the
 * handling of rights and loading. A page object asks the store to load the settings and reads them
 * back from it. The record layout renders the inner template with them, and that one renders the
 * tab's own template in turn, handing the settings on. The store is emptied when the frame is
 * destroyed.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, DestroyRef, TemplateRef, contentChild, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { storeWith } from '@app/core/store-with';
import { SettingsRecordLayoutComponent } from '@app/features/settings/shared/settings-record-layout.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import type { ApplicationSettings } from '../api/application-settings';
import { SettingsApplicationRoute } from '../api/settings-application-route';
import { editRight } from './application-settings-section';
import { ApplicationSettingsState, ClearApplicationSettings, InitApplicationSettings } from './application-settings.state';

/** The frame of all tabs. The template in it gets the settings, `<ng-template let-settings>`. */
@Component({
  selector: 'application-settings-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, SettingsRecordLayoutComponent, TabLinkDirective, TabsComponent],
  template: `
    <settings-record-layout
      heading="Rental applications"
      i18n-heading
      [isForbidden]="!mayView()"
      [isReadOnly]="!mayEdit()"
      [name]="name()"
      [page]="page"
    >
      <tabs>
        <a data-test="form" i18n [tabLink]="route.Form">Form</a>
        <a data-test="terms" i18n [tabLink]="route.Terms">Terms</a>
        <a data-test="fee" i18n [tabLink]="route.Fee">Fee</a>
      </tabs>
      <ng-template #record let-settings>
        <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: settings }" />
      </ng-template>
    </settings-record-layout>
  `,
})
export class ApplicationSettingsLayoutComponent {
  /** Of the tab, in the trail. */
  readonly name = input.required<string>();

  private readonly store = storeWith(ApplicationSettingsState);
  protected readonly content = contentChild.required(TemplateRef);
  protected readonly mayView = permissionSignal({ section: PermissionSection.ApplicationsSettings, action: PermissionAction.View });
  /**
   * The same right as the forms use, so that the read-only state of the frame and that of the
   * fields can't disagree.
   */
  protected readonly mayEdit = permissionSignal(editRight);
  protected readonly route = SettingsApplicationRoute;

  protected readonly page = new RecordPage<ApplicationSettings>({
    // Every account has them once.
    id: () => (this.mayView() ? 'own' : null),
    // The action writes the answer into the store, and `held` reads it there. What the service
    // puts into the store after saving thus reaches the open tab through the same signal, without
    // loading again.
    load: () => this.store.dispatch(new InitApplicationSettings()),
    held: this.store.selectSignal(ApplicationSettingsState.settings),
  });

  constructor() {
    // The store outlives this component. Without this, the next frame would begin with the
    // settings of the former visit.
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new ClearApplicationSettings()));
  }
}
