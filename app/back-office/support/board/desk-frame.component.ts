/*
 * Draws what the ticket pages have in common: heading, navigation, the button for a new ticket and
 * the filter fields that need more than a plain list of options. The page using it passes its list
 * and puts a template inside, which is rendered with the rows once `list-page` hands them over.
 * The names given to `filterContent` are keys of the fields in ticket-desk.filter.ts, so both have
 * to be renamed together. The current filter value also decides for whom a new ticket is prepared.
 */
import { ChangeDetectionStrategy, Component, TemplateRef, computed, contentChild, inject, input } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { UserRole } from '@app/core/user/user-role';
import { TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { ShownList } from '@app/ui/patterns/list/list-rows.component';
import { TicketDeskRoute } from '../api/ticket-desk-route';
import { TicketTagApi } from '../api/ticket-tag.api';
import { DeskUserSelectComponent } from '../pickers/desk-user-select.component';
import { UserAvatarListFilterComponent } from '../pickers/user-avatar-list-filter.component';

/** Title and filter of the tickets, as the board and the details view have them. The rows are drawn by the template in it. */
@Component({
  selector: 'desk-frame',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DeskUserSelectComponent,
    ListPageModule,
    NgTemplateOutlet,
    PicklineSelectComponent,
    StaffPageNavComponent,
    UserAvatarListFilterComponent,
  ],
  template: `
    <list-page [heading]="heading()" [texts]="texts">
      <staff-page-nav listHeading />
      <ng-template listActions>
        @if (mayAdd()) {
          <a btn data-test="add-ticket" i18n icon="ri-add-line" [queryParams]="receiver()" [routerLink]="addLink">Add ticket</a>
        }
      </ng-template>
      <ng-template filterContent="tag_ids" let-control>
        <!-- eslint-disable no-restricted-syntax -- it says that there can be several -->
        <pickline-select
          allowClear
          data-test="ticket-tags-dropdown"
          i18n-label
          i18n-placeholder
          label="Tags"
          placeholder="Choose one or more tags"
          select="multiple"
          [formControl]="control"
          [options]="tags()"
        />
        <!-- eslint-enable no-restricted-syntax -->
      </ng-template>
      <ng-template filterContent="support_ids" let-control>
        <user-avatar-list-filter i18n-label label="Assignee" type="multiple" [control]="control" [roles]="staff" />
      </ng-template>
      <ng-template filterContent="commentator_id" let-control>
        <user-avatar-list-filter i18n-label label="Replied by" [control]="control" [roles]="staff" />
      </ng-template>
      <ng-template filterContent="receiver_id" let-control>
        <desk-user-select allowClear i18n-label label="User" [filter]="{ roles: customers }" [formControl]="control" />
      </ng-template>
      <ng-template let-rows [listRows]="list()">
        <ng-container [ngTemplateOutlet]="rowsTemplate()" [ngTemplateOutletContext]="{ $implicit: rows }" />
      </ng-template>
    </list-page>
  `,
})
export class DeskFrameComponent {
  readonly heading = input.required<string>();
  /**
   * Besides the rows to show, the list must offer `value`, the current filter, from which
   * `receiver` is read.
   */
  readonly list = input.required<ShownList<unknown> & Pick<ListPage<unknown>, 'value'>>();

  private readonly userService = inject(UserService);
  /**
   * Finds the template that the using page puts between the tags, not those in the template above.
   * It is required: reading it without one throws. The rows come as `$implicit`, so `let-rows` on
   * that template receives them.
   */
  protected readonly rowsTemplate = contentChild.required(TemplateRef);
  protected readonly addLink = TicketDeskRoute.Add;
  /**
   * The roles that may manage tickets, used for both the assignee and who replied, since either
   * must be staff.
   */
  protected readonly staff = TicketPermission.rolesThat('manage');
  /**
   * The same five roles stand in ticket-desk.filter.ts for the filter by user role. A role added
   * to just one of them would be missing in the other filter.
   */
  protected readonly customers = [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Tenant, UserRole.Owner, UserRole.Professional];
  /**
   * Undefined until the answer arrives, so the select has no options at first. toSignal needs an
   * injection context, which a field initializer has; moved to a later method, it would throw.
   */
  protected readonly tags = toSignal(inject(TicketTagApi).getOptionsList());
  /**
   * The permission is the one that TicketDeskActionService asks for before it shows changes to a
   * ticket.
   */
  protected readonly mayAdd = computed(() => TicketPermission.manage(this.userService.user().role));
  /** Where the tickets of one user are shown, the next one is for them. */
  protected readonly receiver = computed(() => {
    // The cast is needed as the list is typed with unknown; the key must match the one in the
    // filter.
    const { receiver_id } = this.list().value() as { receiver_id?: number };
    // With 42 in the filter the link gets `?receiver_id=42`. Without a user it is undefined, and
    // the link has no parameters.
    return receiver_id ? { receiver_id } : undefined;
  });
  /**
   * Texts for when there is nothing to show or loading fails, handed to `list-page` as one object.
   */
  protected readonly texts = {
    icon: 'ri-customer-service-2-line',
    empty: $localize`No tickets`,
    description: $localize`There are no tickets on this page.`,
    failed: $localize`The tickets could not be loaded`,
  };
}
