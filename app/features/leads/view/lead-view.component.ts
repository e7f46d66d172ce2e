/*
 * Brings together the page of a single lead: the record, its actions, the next steps and the
 * timeline. A ViewPage loads the lead and follows the event for changed leads. Steps and menu
 * actions open dialogs through a service. After a completed step the record is loaded again, and
 * an effect then refreshes the timeline, so the timeline never has to be reloaded by hand.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked, viewChild } from '@angular/core';
import { Country } from '@app/core/model/country';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UrlService } from '@app/core/router/url.service';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { timelineTabI18n } from '@app/features/calendar/timeline/api/timeline-labels';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { isPhoneOf } from '@app/ui/forms/validation/validators/phone-rules';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Lead } from '../api/lead';
import { LeadEvent } from '../api/lead-event';
import { LeadItemApi } from '../api/lead-item.api';
import { leadName } from '../api/lead-labels';
import { leadList } from '../api/lead-route';
import { LeadStatus } from '../api/lead-terms';
import { LeadActionService } from '../lead-action.service';
import { LeadTimelineComponent } from './lead-timeline.component';
import { LeadViewActionService } from './lead-view-action.service';
import { LeadViewApplicationsComponent } from './lead-view-applications.component';
import { LeadViewMainComponent } from './lead-view-main.component';
import { type NextStep, LeadViewStepsComponent } from './lead-view-steps.component';

@Component({
  selector: 'lead-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LeadTimelineComponent,
    LeadViewApplicationsComponent,
    LeadViewMainComponent,
    LeadViewStepsComponent,
    NgTemplateOutlet,
    ViewPageModule,
  ],
  templateUrl: './lead-view.component.html',
})
export class LeadViewComponent {
  private readonly leadActionService = inject(LeadActionService);
  private readonly leadApi = inject(LeadItemApi);
  private readonly leadViewActionService = inject(LeadViewActionService);
  private readonly urlService = inject(UrlService);
  /**
   * Undefined while the timeline is not on the page, so it is always reached with `?.`.
   */
  private readonly timeline = viewChild(LeadTimelineComponent);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly isShowApplications = permissionSignal({ section: PermissionSection.Applications });
  /**
   * The labels also stand inside a sentence in the timeline, so only the first letter is raised
   * here: "notes" becomes "Notes".
   */
  protected readonly tabs = [TimelineTab.All, TimelineTab.Notes, TimelineTab.Tasks, TimelineTab.Activity].map((key) => ({
    key,
    label: timelineTabI18n[key].charAt(0).toUpperCase() + timelineTabI18n[key].slice(1),
  }));

  protected readonly page = new ViewPage<Lead>({
    load: (id) => this.leadApi.getItem(id),
    follows: LeadEvent.Changed,
    kind: $localize`Lead`,
    list: leadList,
    name: leadName,
    // Built from the loaded lead: the page's own two actions come first, then those shared with
    // the list.
    actions: (lead) => [
      {
        label: $localize`Send message`,
        icon: 'ri-chat-3-line',
        type: 'send-message',
        isNext: true,
        right: { section: PermissionSection.Messages, action: PermissionAction.Create },
        run: () => this.sendMessage(lead),
      },
      {
        label: $localize`Invite to apply`,
        icon: 'ri-mail-send-line',
        type: 'invite',
        isNext: true,
        isShown: lead.status !== LeadStatus.Closed,
        right: { section: PermissionSection.Leads, action: PermissionAction.Create },
        run: () => this.leadViewActionService.invite(lead),
      },
      ...this.leadActionService.actionsFor(lead),
    ],
  });
  /**
   * While nothing has loaded, the record is undefined and the lead counts as not closed.
   */
  protected readonly isLeadClosed = computed(() => this.page.record()?.status === LeadStatus.Closed);

  constructor() {
    // Whatever changes a lead stands in its timeline too.
    effect(() => {
      // Only the record should set this off. Without `untracked`, the signals read while
      // reloading, such as the view child, would become triggers too, and the timeline could
      // reload because of its own changes.
      if (this.page.record()) untracked(() => this.timeline()?.reload());
    });
  }

  protected async take(step: NextStep): Promise<void> {
    // Steps may be taken only once the lead has loaded: the `!` checks nothing at run time, and
    // `lead.id` would throw without a record.
    const lead = this.page.record()!;
    // The Record type demands an entry for each NextStep, so a new step does not compile until it
    // is handled here. Functions are stored, so only the chosen dialog opens.
    const steps: Record<NextStep, () => Promise<boolean>> = {
      call: () => this.leadViewActionService.createLogCall(lead.id),
      meeting: () => this.leadViewActionService.createLogMeeting(lead.id),
      note: () => this.leadViewActionService.createNote(lead.id),
      task: () => this.leadViewActionService.createTask(lead.id),
    };
    // A dialog that resolves to false changes nothing, so the page is left as it is.
    if (await steps[step]()) this.page.reload();
  }

  /** Asks for an address first, if there is none. True once that alone has happened. */
  private async sendMessage(lead: Lead): Promise<boolean> {
    const { id, email, phone } = lead;
    // An email is enough. A phone counts only if it passes the US check, so a lead with just a
    // British number is sent to the update dialog. The message is not continued after that dialog.
    if (!email && !(phone && isPhoneOf(phone, Country.USA))) return this.leadViewActionService.updateInfo(lead);
    // Has to come before the navigation, which needs the id of the thread. If the request fails,
    // the error goes to the caller and the user stays on this page.
    const thread = await this.leadApi.createThread(id);
    this.urlService.url(`${MessengerRoute.List}?threadId=${thread.id}&channel=${MessengerChannelName.Leads}`);
    return false;
  }
}
