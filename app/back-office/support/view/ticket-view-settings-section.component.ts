/*
 * Shows and changes the tags, the linked task and the reminder of a ticket. Additions go through a
 * modal and then reload the page, while removals change the record in place once the server has
 * agreed. Either way the ticket input comes back changed, and the effect then looks after the
 * focus.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import type { Ticket } from '@app/features/support/api/ticket';
import type { TicketPage } from '@app/features/support/shared/ticket-page';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { focusKeeper } from '@app/ui/patterns/list/keep-focus';
import { TicketDeskActionService } from '../actions/ticket-desk-action.service';
import { TicketDeskApi } from '../api/ticket-desk.api';

/** What staff note about a ticket for themselves. */
@Component({
  selector: 'ticket-view-settings-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineSwitchComponent, SaveAtOnceDirective],
  host: { class: 'm-panel-main-shadow', 'data-test': 'ticket-settings-section', tabindex: '-1' },
  templateUrl: './ticket-view-settings-section.component.html',
  styleUrl: './ticket-view-settings-section.component.css',
})
export class TicketViewSettingsSectionComponent {
  readonly ticket = input.required<Ticket>();
  readonly page = input.required<TicketPage>();
  readonly mayWork = input.required<boolean>();

  private readonly ticketActionService = inject(TicketDeskActionService);
  private readonly ticketApi = inject(TicketDeskApi);

  /** Named after the last part of its address. Only addresses of the web lead anywhere. */
  protected readonly task = computed(() => {
    const link = this.ticket().jira_link;
    if (!link || !/^https?:\/\//i.test(link) || !URL.canParse(link)) return undefined;
    const { host, pathname } = new URL(link);
    // Slashes at the end are cut first, or the last part would be empty: "/browse/AB-12/" gives
    // "AB-12". A path of just "/" leaves nothing, and the host serves as the name.
    return { link, name: pathname.replace(/\/+$/, '').split('/').pop() || host };
  });
  /**
   * An arrow function, so it keeps its this when handed over as a value.
   */
  protected readonly remind = (is_enabled_reminder: boolean) => this.ticketApi.update(this.ticket().id, { is_enabled_reminder });

  constructor() {
    const keepFocus = focusKeeper();
    effect(() => {
      this.ticket();
      keepFocus();
    });
  }

  protected async addTag(): Promise<void> {
    if (await this.ticketActionService.openAddTagModal(this.ticket())) this.page().reload();
  }

  protected async removeTag(tagId: string): Promise<void> {
    const { id, tags } = this.ticket();
    // Awaited before the record is touched, so a failed request leaves the tag in view. The filter
    // makes a new array and does not alter the one in the ticket.
    await this.ticketApi.deleteTag(id, tagId);
    this.page().update({ tags: tags.filter((tag) => tag.id !== tagId) });
  }

  protected async addTask(): Promise<void> {
    if (await this.ticketActionService.openAddTaskModal(this.ticket())) this.page().reload();
  }

  protected async removeTask(): Promise<void> {
    if (await this.ticketActionService.deleteJiraLink(this.ticket().id)) this.page().update({ jira_link: null });
  }
}
