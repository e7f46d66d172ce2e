/*
 * Renders the buttons for the timeline, the next steps and the chat of a request, once the page
 * has a record. They draw on the page object for the record, the actions and the reload, while the
 * width of the screen and the role of the user decide which of them appear and in what form.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserService } from '@app/core/user/user.service';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { NextStepsComponent } from '@app/ui/patterns/view/next-steps.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { MaintenanceService } from '../../api/maintenance.service';
import { RequestChatComponent } from '../../shared/request-chat.component';
import type { RequestPage } from './request-page';

/** What has buttons of its own at the head of the page: `<request-tools hasTimeline [page]="page" />`, which then provides `timelineProviders`. */
@Component({
  selector: 'request-tools',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, BtnIconDirective, NextStepsComponent, RequestChatComponent, TimelineBtnDirective],
  template: `
    @if (page().record(); as request) {
      @if (hasTimeline()) {
        @let history = { id: +request.id, type: kind, isShowNoteForm: mayWrite, isShowTabs: mayWrite };
        @if (isNarrow()) {
          <button
            btn-icon
            color="neutral"
            data-test="timeline"
            i18n-title
            icon="ri-time-line"
            title="Timeline"
            transparent
            type="button"
            [timelineBtn]="history"
          ></button>
        } @else {
          <button btn color="neutral" data-test="timeline" i18n icon="ri-time-line" transparent type="button" [timelineBtn]="history">
            Timeline
          </button>
        }
      }
      @if (!isNarrow()) {
        <next-steps [actions]="page().actions()" (done)="page().reload()" />
      }
      @if (hasChat()) {
        <request-chat [item]="request" />
      }
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-items: center;
    }

    @media (max-width: 767.98px) {
      :host {
        gap: 0;
      }
    }
  `,
})
export class RequestToolsComponent {
  /**
   * The page is passed and not the request, because the next steps need its actions and have it
   * reload when one is done.
   */
  readonly page = input.required<RequestPage>();
  /**
   * The bare attribute counts as true, the text "false" as false, and leaving it out gives false.
   */
  readonly hasTimeline = input(false, { transform: booleanAttribute });

  private readonly isMobile = inject(MediaService).isMobile;
  private readonly maintenanceService = inject(MaintenanceService);
  /**
   * Held as a field because a template cannot reach an import.
   */
  protected readonly kind = EntityKind.Workorder;
  /** Owners only read. */
  protected readonly mayWrite = !inject(UserService).isOwner();
  /**
   * Takes both conditions: on a phone with isBeside() false the timeline shrinks to an icon and
   * the next steps are left out. On a phone with isBeside() true, or on a wider screen, the full
   * set stays.
   */
  protected readonly isNarrow = computed(() => this.isMobile() && !this.page().isBeside());
  /**
   * The record may be asserted here because the template reads this only inside the block that has
   * one, and a computed does not run before it is read. Reading it elsewhere needs a check first.
   */
  protected readonly hasChat = computed(() => this.maintenanceService.isShowMessenger(this.page().record()!));
}
