/*
 * Works out what the template needs to show one timeline entry. Everything is computed from the
 * single `entry` input, so a new entry refreshes the texts, the menu, the files and the partner's
 * message together. An entry may carry a call, a meeting or a note, and the fields pick from
 * whichever is there. Messages from partners and screening invitations depend on the action
 * instead.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { LandlordScreeningRoute } from '@app/features/screening/api/screening-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { leadCallResultI18n } from '../api/lead-labels';
import { LeadCallResult } from '../api/lead-terms';
import type { LeadTimelineEntry } from '../api/lead-timeline';
import { entryText } from './entry-texts';
import { LeadTimelineActionService } from './lead-timeline-action.service';
import { partnerFacts } from './partner-facts';

/**
 * Only these actions have their `message_data` shown as a message. An action that is missing here
 * shows none, even if it has a text of its own.
 */
const partners = [
  TimelineAction.LeadCreatedFromDwelio,
  TimelineAction.LeadCreatedFromZillow,
  TimelineAction.LeadCreatedFromRentPath,
  TimelineAction.AskedQuestion,
  TimelineAction.AskedForTour,
];

/** One thing that has happened: who, when, and all that was written down. */
@Component({
  selector: 'lead-timeline-entry',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    BadgeComponent,
    DateFormatPipe,
    FactsComponent,
    FilesComponent,
    LinkDirective,
    MenuBtnIconDirective,
    RouterLinkDirective,
  ],
  templateUrl: './lead-timeline-entry.component.html',
  styleUrl: './lead-timeline-entry.component.css',
})
export class LeadTimelineEntryComponent {
  readonly entry = input.required<LeadTimelineEntry>();

  private readonly leadTimelineActionService = inject(LeadTimelineActionService);
  protected readonly results = leadCallResultI18n;
  protected readonly Connected = LeadCallResult.Connected;
  protected readonly maySeeListings = permissionSignal({ section: PermissionSection.Listings });
  /**
   * Kept as functions, so that the template can build a link from an id.
   */
  protected readonly listingLink = ListingRoute.View;
  protected readonly screeningLink = LandlordScreeningRoute.Wizard;

  protected readonly intro = $localize`A new message has been sent for`;
  protected readonly text = computed(() => entryText(this.entry()));
  protected readonly actions = computed(() => this.leadTimelineActionService.actionsFor(this.entry()));
  /**
   * Picks the first record that exists, not the first that has files: a call whose `files` is
   * missing gives an empty list, even if a note had some.
   */
  protected readonly files = computed(() => {
    const { lead_call, lead_meeting, note } = this.entry();
    return (lead_call ?? lead_meeting ?? note)?.files ?? [];
  });
  /**
   * The note's text comes first here. An empty text still counts, because `??` moves on only from
   * null and undefined.
   */
  protected readonly details = computed(() => {
    const { lead_call, lead_meeting, note } = this.entry();
    return note?.text ?? lead_call?.details ?? lead_meeting?.details;
  });
  /**
   * The time the talk took place, as written in the call or the meeting. It stays undefined for
   * other entries.
   */
  protected readonly talkedAt = computed(() => this.entry().lead_call?.call_at ?? this.entry().lead_meeting?.meet_at);
  /**
   * Undefined unless there is a listing name or a message to show. The action is checked first, so
   * `message_data` is not touched here for other entries.
   */
  protected readonly message = computed(() => {
    const { action, message_data } = this.entry();
    return partners.includes(action) && (message_data.listing_name || message_data.message) ? message_data : undefined;
  });
  /**
   * Without a message, the facts are worked out from an empty object, so `partnerFacts` has to
   * cope with every field missing.
   */
  protected readonly facts = computed(() => partnerFacts(this.message() ?? {}));
  /**
   * The application's id is handed out for this one action only, so an id on another kind of entry
   * is ignored.
   */
  protected readonly screened = computed(() => {
    const { action, message_data } = this.entry();
    return action === TimelineAction.CanBeScreened ? message_data.application_id : undefined;
  });
}
