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
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { isPhoneOf } from '@app/ui/forms/validation/validators/phone-rules';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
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
    BtnDefaultDirective,
    BtnDirective,
    LeadTimelineComponent,
    LeadViewApplicationsComponent,
    LeadViewMainComponent,
    LeadViewStepsComponent,
    NgTemplateOutlet,
    PermissionTooltipDirective,
    TooltipDirective,
    ViewPageModule,
  ],
  templateUrl: './lead-view.component.html',
  styleUrl: './lead-view.component.css',
})
export class LeadViewComponent {
  private readonly leadActionService = inject(LeadActionService);
  private readonly leadApi = inject(LeadItemApi);
  private readonly leadViewActionService = inject(LeadViewActionService);
  private readonly urlService = inject(UrlService);
  private readonly timeline = viewChild(LeadTimelineComponent);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly messageRight = { section: PermissionSection.Messages, action: PermissionAction.Create };
  protected readonly inviteRight = { section: PermissionSection.Leads, action: PermissionAction.Create };
  protected readonly isShowApplications = permissionSignal({ section: PermissionSection.Applications });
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
    actions: (lead) => this.leadActionService.actionsFor(lead),
  });
  protected readonly isLeadClosed = computed(() => this.page.record()?.status === LeadStatus.Closed);
  protected readonly canSendMessage = computed(() => {
    const { email, phone } = this.page.record() ?? {};
    return !!email || (!!phone && isPhoneOf(phone, Country.USA));
  });
  protected readonly messageTooltip = $localize`An email address or a phone number of the USA is missing.`;

  constructor() {
    // Whatever changes a lead stands in its timeline too.
    effect(() => {
      if (this.page.record()) untracked(() => this.timeline()?.reload());
    });
  }

  protected async take(step: NextStep): Promise<void> {
    const lead = this.page.record()!;
    const steps: Record<NextStep, () => Promise<boolean>> = {
      call: () => this.leadViewActionService.createLogCall(lead.id),
      meeting: () => this.leadViewActionService.createLogMeeting(lead.id),
      note: () => this.leadViewActionService.createNote(lead.id),
      task: () => this.leadViewActionService.createTask(lead.id),
      invite: () => this.leadViewActionService.invite(lead),
    };
    if (await steps[step]()) this.page.reload();
  }

  protected async sendMessage(): Promise<void> {
    const lead = this.page.record()!;
    if (!this.canSendMessage()) {
      if (await this.leadViewActionService.updateInfo(lead)) this.page.reload();
      return;
    }
    const { id } = await this.leadApi.createThread(lead.id);
    this.urlService.url(`${MessengerRoute.List}?threadId=${id}&channel=${MessengerChannelName.Leads}`);
  }
}
