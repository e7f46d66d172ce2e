/*
 * Lists the organizations with host and status, opens one on a click and adds new ones. The list
 * object holds the whole setup: the filter shared with the route, the request, the columns, and
 * the actions, which come from the action service for each row. Adding runs in a dialog and, when
 * it succeeds, leads on to the new organization's form.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import type { Model } from '@app/core/http/api-record';
import { HybridRouter } from '@app/core/router/hybrid-router';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { CompanyConfigurationRoute, type CompanyRecord } from '../api/company-configuration';
import { CompanyApi } from '../api/company.api';
import { CompanyConfigurationActionService } from './company-action.service';
import { companyFilter } from './company.filter';

/**
 * Keyed by the enabled flag as the API gives it, 1 or 0, so the status column can pass the flag on
 * as it is.
 */
const statuses: EStatusOptions = {
  1: { text: $localize`Active`, color: 'primary' },
  0: { text: $localize`Not active`, color: 'inactive' },
};

/** The brands under which the service runs. */
@Component({
  selector: 'company-configuration-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Organizations" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <ng-template listActions>
        <button btn data-test="add" i18n icon="ri-add-line" type="button" (click)="add()">Add organization</button>
      </ng-template>
    </list-page>
  `,
})
export class CompanyListComponent {
  private readonly actionService = inject(CompanyConfigurationActionService);
  private readonly companyApi = inject(CompanyApi);
  private readonly dialogAction = inject(DialogActionService);
  private readonly router = inject(HybridRouter);

  protected readonly texts = {
    icon: 'ri-community-line',
    empty: $localize`No organizations`,
    description: $localize`There are no organizations on this page.`,
    failed: $localize`The organizations could not be loaded`,
  };
  protected readonly list = new ListPage<Model<CompanyRecord>, CompanyRecord>({
    filter: companyFilter,
    // The rules have to be asked for by name. The action service reads them for each row, and a
    // record without them would make building its menu throw. The include comes after the query,
    // so it wins over one of the same name there.
    load: (query) => this.companyApi.getList({ ...query, include: ['rules'] }),
    table: {
      columns: [
        { title: $localize`Organization`, text: ({ name }) => name, note: ({ short_name }) => short_name, width: '2fr' },
        { title: $localize`Host`, key: 'host', text: ({ host }) => host.value, width: '2fr' },
        { title: $localize`Status`, status: ({ is_enabled }) => is_enabled, options: statuses },
      ],
      // A row leads to the same form route that a newly added organization opens.
      link: ({ slug }) => CompanyConfigurationRoute.Form(slug),
      actions: (organization) => this.actionService.actionsFor(organization),
    },
  });

  /**
   * The dialog's code is loaded on demand. Its result is the object with the slug, which the
   * message alone couldn't provide.
   */
  protected async add(): Promise<void> {
    const dialog = import('./company-add-modal.component').then((file) => file.CompanyAddModalComponent);
    const added = await this.dialogAction.ask(dialog, undefined, $localize`The organization has been added`);
    // Without a result, as after cancelling, the user stays on the list. Otherwise the slug that
    // came back is used, as the form asked only for names and a host.
    if (added) void this.router.navigateByUrl(CompanyConfigurationRoute.Form(added.slug));
  }
}
