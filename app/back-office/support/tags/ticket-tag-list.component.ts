/*
 * Lists the tags with the number of their tickets, and lets staff with the permission add or edit
 * them. Sorting is left to the API, which gets one of two orders derived from the query of the
 * list. Adding and editing share one dialog, opened through `ask`, whose result tells whether
 * there is something new to load.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { TicketTagPermission } from '@app/back-office/shell/api/staff-permissions';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { TicketTagSort } from '@app/features/support/api/ticket-terms';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { TicketDeskRoute } from '../api/ticket-desk-route';
import { TicketTagApi, type TicketTagItem } from '../api/ticket-tag.api';
import { ticketTagFilter } from './ticket-tag.filter';

/** The tags by which staff find tickets again. */
@Component({
  selector: 'ticket-tag-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Tags" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <ng-template listActions>
        @if (mayEdit()) {
          <button btn data-test="add-tag" i18n icon="ri-add-line" type="button" (click)="add()">Add tag</button>
        }
      </ng-template>
    </list-page>
  `,
})
export class TicketTagListComponent {
  private readonly dialogAction = inject(DialogActionService);
  private readonly ticketTagApi = inject(TicketTagApi);
  private readonly userService = inject(UserService);

  /**
   * Reads the role from a signal, so the button for adding follows when the user changes.
   */
  protected readonly mayEdit = computed(() => TicketTagPermission.manage(this.userService.user().role));
  protected readonly texts = {
    icon: 'ri-price-tag-3-line',
    empty: $localize`No tags`,
    description: $localize`There are no tags on this page.`,
    failed: $localize`The tags could not be loaded`,
  };
  protected readonly list = new ListPage<TicketTagItem>({
    filter: ticketTagFilter,
    // The sort is searched rather than compared, so a text that holds more than the name of the
    // column matches too. Everything else orders by name, also a missing sort, which becomes the
    // text "undefined". `order_by` comes after the spread, so it wins over one in `custom`.
    load: ({ custom, sort }) =>
      this.ticketTagApi.getList({
        ...custom,
        order_by: String(sort).includes(TicketTagSort.FeedbackCount) ? TicketTagSort.FeedbackCount : TicketTagSort.Name,
      }),
    table: {
      columns: [
        { title: $localize`Tag`, text: ({ name }) => name, sort: TicketTagSort.Name },
        { title: $localize`Tickets`, key: 'tag-count', count: ({ feedback_count }) => feedback_count, sort: TicketTagSort.FeedbackCount },
      ],
      // A click on a tag leads to the board with that tag as its filter: id 7 opens it with
      // `tag_ids` 7.
      link: ({ id }) => ({ path: TicketDeskRoute.Board, queryParams: { tag_ids: id } }),
      actions: (tag) => [
        {
          label: $localize`Edit`,
          icon: 'ri-pencil-line',
          type: 'edit',
          // They are common to all organizations.
          isShown: window.company.isKS && this.mayEdit(),
          // The promise goes back to whoever runs the action. `add` has no such caller and reloads
          // the list itself.
          run: () => this.ask(tag, $localize`Changes have been saved`),
        },
      ],
    },
  });

  protected async add(): Promise<void> {
    if (await this.ask(undefined, $localize`You have successfully added a new tag`)) this.list.reload();
  }

  private ask(tag: TicketTagItem | undefined, success: string): Promise<boolean> {
    // The import starts only when a dialog is asked for, which keeps the form out of the code
    // loaded with the list. `run` gets the promise, not the class. An undefined tag makes the
    // dialog add a new one.
    const dialog = import('./ticket-tag-modal.component').then((file) => file.TicketTagModalComponent);
    return this.dialogAction.run(dialog, tag, success);
  }
}
