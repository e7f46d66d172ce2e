/*
 * Loads one ticket and lays out everything staff can do with it around the shared frame. The page
 * object is the common state: the reply form and the settings section get it too, and reload or
 * change the record through it. The actions for the loaded ticket are split in two, plain ones as
 * buttons and dangerous ones in a menu. A deletion is not handled here but passed on through the
 * deleted output, because the place to go next depends on who hosts this component.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserService } from '@app/core/user/user.service';
import { TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { ticketDeskEStatus } from '@app/features/support/api/ticket-labels';
import { TICKET_STATUS_I18N } from '@app/features/support/api/ticket-status-i18n';
import { TicketFrameComponent } from '@app/features/support/shared/ticket-frame.component';
import { TicketPage } from '@app/features/support/shared/ticket-page';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { focusKeeper } from '@app/ui/patterns/list/keep-focus';
import { TicketDeskActionService } from '../actions/ticket-desk-action.service';
import { TicketDeskRoute } from '../api/ticket-desk-route';
import { TicketDeskApi } from '../api/ticket-desk.api';
import { TicketCommentComponent } from './ticket-comment.component';
import { TicketViewDetailsComponent } from './ticket-view-details.component';
import { TicketViewSettingsSectionComponent } from './ticket-view-settings-section.component';
import { TicketViewUserCardComponent } from './ticket-view-user-card.component';

/** A ticket as staff work on it: on a page of its own, or beside the list. */
@Component({
  selector: 'ticket-view-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BtnDefaultDirective,
    BtnIconDirective,
    MenuBtnIconDirective,
    TicketCommentComponent,
    TicketFrameComponent,
    TicketViewDetailsComponent,
    TicketViewSettingsSectionComponent,
    TicketViewUserCardComponent,
    TimelineBtnDirective,
  ],
  host: { tabindex: '-1' },
  template: `
    @let ticket = page.record();
    <ticket-frame [page]="page">
      @if (ticket) {
        <button
          btn-icon
          color="neutral"
          data-test="timeline"
          i18n-title
          icon="ri-time-line"
          ticketActions
          title="Timeline"
          transparent
          type="button"
          [timelineBtn]="{ id: +ticket.id, type: kind, isShowNoteForm: false, isShowTabs: false, tab: activity }"
        ></button>
      }
      @for (action of buttons(); track action.type) {
        <button btn-default size="sm" ticketActions type="button" [attr.data-test]="action.type" (click)="run(action)">
          {{ action.label }}
        </button>
      }
      <action-menu ticketActions [actions]="menu()"><menu-btn-icon size="sm" /></action-menu>

      <!-- Each ticket has a form of its own: no reply to one reaches the user of another. -->
      @for (open of ticket && mayWork() ? [ticket] : []; track open.id) {
        <ticket-comment ticketReply [page]="page" [ticket]="open" />
      }
      @if (ticket) {
        <ng-container ticketSide>
          @if (ticket.receiver; as client) {
            <ticket-view-user-card [clientId]="client.id" />
          }
          <ticket-view-details [ticket]="ticket" />
          <ticket-view-settings-section [mayWork]="mayWork()" [page]="page" [ticket]="ticket" />
        </ng-container>
      }
    </ticket-frame>
  `,
  providers: [ActionEventService, timelineProviders(), { provide: TICKET_STATUS_I18N, useValue: ticketDeskEStatus }],
})
export class TicketViewPageComponent {
  /** Beside the list. */
  readonly ticketId = input<string>();
  /**
   * Tells the host that the ticket is gone. The desk's own page answers by going back to the
   * board.
   */
  readonly deleted = output();

  private readonly ticketActionService = inject(TicketDeskActionService);
  private readonly ticketApi = inject(TicketDeskApi);
  private readonly userService = inject(UserService);

  protected readonly activity = TimelineTab.Activity;
  protected readonly kind = EntityKind.Feedback;
  /**
   * The input signal itself is passed as id, not its value, so the page can follow a change of
   * ticket. It stays undefined where the host sets no ticketId, as on the desk's own page. Field
   * initializers run in order, so ticketId has to be declared above this one.
   */
  protected readonly page = new TicketPage({
    id: this.ticketId,
    load: (id) => this.ticketApi.getItem(id),
    list: { name: $localize`Tickets board`, link: TicketDeskRoute.Board },
  });
  /**
   * Decides whether the reply form is rendered at all, and is handed to the settings section as
   * well.
   */
  protected readonly mayWork = computed(() => TicketPermission.manage(this.userService.user().role));
  /**
   * Empty until the record is loaded, so neither buttons nor menu entries appear before that. An
   * action whose isShown is false or missing is left out.
   */
  private readonly actions = computed(() => {
    const ticket = this.page.record();
    return ticket ? this.ticketActionService.actionsFor(ticket).filter(({ isShown }) => isShown) : [];
  });
  /**
   * An action without isDanger counts as harmless and lands here. The two lists never overlap, and
   * together they hold each shown action once.
   */
  protected readonly buttons = computed(() => this.actions().filter(({ isDanger }) => !isDanger));
  protected readonly menu = computed(() => this.actions().filter(({ isDanger }) => isDanger));

  /**
   * Reduced to a boolean so that the effect below runs only when the row of buttons appears or
   * empties. Going from two buttons to one keeps it true and runs nothing; going from one to none
   * flips it.
   */
  private readonly hasButtons = computed(() => this.buttons().length > 0);

  constructor() {
    const keepFocus = focusKeeper();
    // The one that has ended the ticket goes with it.
    effect(() => {
      // Read only to make the effect depend on it; the value itself is not needed.
      this.hasButtons();
      keepFocus();
    });
    const events = inject(ActionEventService);
    // The service is provided by this component, so the stream belongs to this ticket view and not
    // to another one open elsewhere. takeUntilDestroyed without an argument needs an injection
    // context, which is why the subscription is made in the constructor.
    events.action$.pipe(takeUntilDestroyed()).subscribe(({ type }) => {
      if (type === 'delete') this.deleted.emit();
    });
  }

  protected async run({ run }: Action): Promise<void> {
    // Only a result of exactly true reloads the ticket. An action that gives false or nothing, or
    // has no run at all, leaves the page as it is.
    if ((await run?.()) === true) this.page.reload();
  }
}
