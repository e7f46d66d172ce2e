/*
 * Defines by what tickets can be filtered, once for the board and once for the details view, and
 * which statuses belong to a column. Both filters are built from the same `fields`, so a change
 * there reaches both; the details view has the status in addition. `requestStatuses` compares by
 * number, which also lets a status that arrives as a string match.
 */
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { UserRole } from '@app/core/user/user-role';
import { maintenancePriorityI18n } from '@app/features/maintenance/api/maintenance-labels';
import type { TicketRecord } from '@app/features/support/api/ticket';
import { feedbackRatingLabels, ticketDeskStatusLabels, ticketTypeI18n } from '@app/features/support/api/ticket-labels';
import { TicketJiraLinkType, TicketStatus } from '@app/features/support/api/ticket-terms';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';

/**
 * The roles by which the receivers of tickets are narrowed down. DeskFrameComponent has the same
 * list for its choice of a user.
 */
const customers = [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Tenant, UserRole.Owner, UserRole.Professional];
const linked = { [TicketJiraLinkType.Linked]: $localize`Linked`, [TicketJiraLinkType.NotLinked]: $localize`Not linked` };

/**
 * Tags, assignee, user and who replied have no options here: DeskFrameComponent draws their
 * controls in templates named by these keys. A renamed key without a renamed template would lose
 * its control.
 */
const fields = {
  date: { label: $localize`Date`, range: 'date' as const },
  priority: { label: $localize`Priority`, options: transMapper(maintenancePriorityI18n) },
  user_role: { label: $localize`User role`, options: customers.map((key) => ({ key, value: adminUserRoleI18n[key] })) },
  tag_ids: { label: $localize`Tags`, isMultiple: true },
  support_ids: { label: $localize`Assignee`, isMultiple: true },
  type: { label: $localize`Type`, options: transMapper(ticketTypeI18n), isAlwaysVisible: false },
  receiver_id: { label: $localize`User`, isAlwaysVisible: false },
  commentator_id: { label: $localize`Replied by`, isAlwaysVisible: false },
  jira_link_type: { label: $localize`Task`, options: transMapper(linked), isAlwaysVisible: false },
  rating: { label: $localize`Rating`, options: transMapper(feedbackRatingLabels), isAlwaysVisible: false },
};

/**
 * Has no status, because each column of the board sets `statuses` itself.
 */
export const ticketBoardFilter = new ListFilter<TicketRecord>(fields);

/**
 * Taken out of the enum before the next line, which runs when the module is loaded and needs them.
 */
const { Archived, InReview, New, Resolved, ToDo, Unresolved } = TicketStatus;
/**
 * The order of the array is the order of the options. Archived can be chosen here although the
 * board has no column for it, while Closed isn't offered.
 */
const statuses = [New, ToDo, InReview, Unresolved, Resolved, Archived].map((key) => ({ key, value: ticketDeskStatusLabels[key] }));

/** The board has columns for it. */
export const ticketDetailsFilter = new ListFilter<TicketRecord>({ statuses: { label: $localize`Status`, options: statuses }, ...fields });

/** What is closed has been resolved, too. */
export const requestStatuses = (status: TicketStatus): TicketStatus[] =>
  Number(status) === Resolved ? [Resolved, TicketStatus.Closed] : [status];
