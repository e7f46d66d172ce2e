/*
 * Shows the applications of one contact as a section with a list in it. ListPage calls `load` for
 * the rows, and the template hands the list to the rows and its total to the heading. Columns and
 * base query are those of the landlord's list, so a change there shows here too.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import type { Application, ApplicationRecord } from '../api/application';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationJsonApi } from '../api/application-json.api';
import { applicationTable } from '../landlord-list/application-table';
import { listedApplicationQuery } from '../landlord-list/listed-application';

/** On the page of a contact, those with which they have applied. */
@Component({
  selector: 'application-related-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, ViewSectionComponent],
  template: `
    <view-section heading="Applications" i18n-heading icon="ri-file-list-2-line" [note]="list.total()">
      <list-rows [list]="list" [texts]="texts" />
    </view-section>
  `,
})
export class ApplicationRelatedTableComponent {
  readonly contactId = input.required<number | string>();

  private readonly applicationApi = inject(ApplicationJsonApi);
  protected readonly texts = { empty: $localize`No applications`, failed: $localize`The applications could not be loaded` };
  /**
   * Rows come in portions of ten. The list is tied to the right to view applications and to the
   * event that tells of changed ones.
   */
  protected readonly list = new ListPage<Application, ApplicationRecord>({
    table: applicationTable(),
    appends: true,
    take: 10,
    right: { section: PermissionSection.Applications, action: PermissionAction.View },
    follows: ApplicationEvent.Changed,
    // `contactId` is read inside the function because a required input has no value yet while the
    // fields are initialised. The filter stands after the spread and so replaces one from the
    // shared query.
    load: ({ custom }) =>
      this.applicationApi.getList({ ...listedApplicationQuery, custom, filter: { contact_id: Number(this.contactId()) } }),
  });
}
