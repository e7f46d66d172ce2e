/*
 * Shows staff a list of campaigns and, to those who may manage them, a button that creates one.
 * The ListPage built here joins three things: campaignFilter, a loader that asks CacToolApi, and
 * the description of the columns; the template only hands it on to list-page. Two columns are
 * drawn by components of their own, which get their inputs from the row. A campaign that has been
 * created appears because the list is then loaded again, not because a row is added by hand.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { UserService } from '@app/core/user/user.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { CampaignPermission } from '../shell/api/staff-permissions';
import { CacToolApi } from './cac-tool.api';
import { CacToolRoute, type Campaign } from './campaign';
import { campaignFilter } from './campaign.filter';
import { CampaignErrorsComponent } from './campaign-errors.component';
import { CampaignStatusSwitchComponent } from './campaign-status-switch.component';

/** Landlords to whom the service is recommended, file by file. */
@Component({
  selector: 'cac-tool-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="CAC tool" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      @if (mayCreate) {
        <ng-template listActions>
          <button btn data-test="create-campaign" i18n icon="ri-add-line" type="button" (click)="create()">Create campaign</button>
        </ng-template>
      }
    </list-page>
  `,
})
export class CacToolListComponent {
  private readonly cacToolApi = inject(CacToolApi);
  private readonly dialogAction = inject(DialogActionService);

  /**
   * The role is read once, while the component is built, so a role that changes later has no
   * effect on the button until the page is opened anew.
   */
  protected readonly mayCreate = CampaignPermission.manage(inject(UserService).user().role);
  protected readonly texts = {
    icon: 'ri-megaphone-line',
    empty: $localize`No campaigns`,
    description: $localize`There are no campaigns on this page.`,
    failed: $localize`The campaigns could not be loaded`,
  };
  /**
   * A campaign's meta may lack any of its counts, so the columns fall back to 0: { contacts_count:
   * 12 } reads 12, 0, 0, 0. Without an errors file the last column gives null in place of inputs,
   * since CampaignErrorsComponent requires an address.
   */
  protected readonly list = new ListPage<Campaign>({
    filter: campaignFilter,
    // Only the custom part of the request is passed on, and it becomes the query parameters as it
    // is.
    load: ({ custom }) => this.cacToolApi.getList(custom),
    table: {
      columns: [
        {
          title: $localize`Campaign`,
          key: 'campaign-name',
          text: ({ name }) => name,
          icon: ({ synced_at }) =>
            synced_at
              ? { icon: 'ri-checkbox-circle-fill', title: $localize`The file has been taken over` }
              : { icon: 'ri-time-fill', title: $localize`The file is waiting` },
          width: '3fr',
        },
        {
          title: $localize`Active`,
          key: 'status-value',
          cell: drawnBy(CampaignStatusSwitchComponent, (campaign: Campaign) => ({ campaign })),
          width: '90px',
        },
        { title: $localize`Start date`, key: 'start-date-value', day: ({ started_at }) => started_at },
        { title: $localize`Contacts`, key: 'contacts-value', count: ({ meta }) => meta.contacts_count ?? 0 },
        { title: $localize`Matches found`, key: 'matches-found-value', count: ({ meta }) => meta.matches_count ?? 0, width: '120px' },
        { title: $localize`Emails sent`, key: 'emails-sent-value', count: ({ meta }) => meta.sent_emails_count ?? 0, width: '110px' },
        { title: $localize`Sign-ups`, key: 'sign-ups-value', count: ({ meta }) => meta.sign_ups_count ?? 0 },
        {
          title: $localize`Errors`,
          key: 'errors-file',
          cell: drawnBy(CampaignErrorsComponent, ({ errors_file_url }: Campaign) =>
            errors_file_url ? { address: errors_file_url } : null,
          ),
          width: '120px',
        },
      ],
      // The id put into the address here is the one that CacToolViewComponent reads back from the
      // route.
      link: ({ id }) => CacToolRoute.View(id),
    },
  });

  /**
   * The message depends on the answer: with an errors file it gives the number of contacts and
   * points to that file, otherwise it just confirms.
   */
  protected async create(): Promise<void> {
    // The import starts with the click, and its promise is handed over unawaited, so the modal's
    // code isn't loaded with the list.
    const dialog = import('./cac-tool-add-modal.component').then((file) => file.CacToolAddModalComponent);
    const success = ({ errors_file_url: errors, meta }: Campaign) =>
      errors
        ? $localize`Contacts in the campaign: ${meta.contacts_count}:count:. The errors file holds the other rows.`
        : $localize`The campaign has been created`;
    // A falsy result leaves the list as it is.
    if (await this.dialogAction.run(dialog, undefined, success)) this.list.reload();
  }
}
