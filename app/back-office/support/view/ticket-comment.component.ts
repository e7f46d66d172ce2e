/*
 * Writes the staff reply to a ticket and sends it at once, at a set time, or keeps it as a draft.
 * The reply that waits comes in with the ticket input, and the draft and scheduled signals are
 * derived from it. Sending, scheduling and saving a draft all end in keep, which talks to the
 * server and then lets the form forget its text. finish then closes the editing state and reloads
 * the page, and that brings the new ticket in.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal, untracked, viewChild } from '@angular/core';
import { TicketCommentApi, type WrittenComment } from '@app/features/support/api/ticket-comment.api';
import type { Ticket } from '@app/features/support/api/ticket';
import { TicketStatusHelper } from '@app/features/support/api/ticket-status.helper';
import { TicketMessageFieldComponent } from '@app/features/support/shared/ticket-message-field.component';
import { TicketMessageForm } from '@app/features/support/shared/ticket-message.form';
import type { TicketPage } from '@app/features/support/shared/ticket-page';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { focusKeeper } from '@app/ui/patterns/list/keep-focus';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { TicketDeskActionService } from '../actions/ticket-desk-action.service';
import { TicketScheduleOptionHelper } from '../api/ticket-schedule.helper';

/** How a reply leaves the form. */
type How = Pick<WrittenComment, 'is_draft' | 'send_at'>;

/** The answer of the staff: written now, and sent at once, at its time, or not yet. A ticket has one that waits. */
@Component({
  selector: 'ticket-comment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    BtnDefaultDirective,
    BtnDirective,
    DateFormatPipe,
    FilesComponent,
    MenuModule,
    PicklineFormsModule,
    RichTextComponent,
    TicketMessageFieldComponent,
  ],
  host: { tabindex: '-1' },
  templateUrl: './ticket-comment.component.html',
  styleUrl: './ticket-comment.component.css',
})
export class TicketCommentComponent {
  readonly ticket = input.required<Ticket>();
  readonly page = input.required<TicketPage>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly ticketActionService = inject(TicketDeskActionService);
  private readonly ticketCommentApi = inject(TicketCommentApi);

  private readonly scheduledText = $localize`Reply scheduled`;
  protected readonly form = new TicketMessageForm();
  protected readonly isEditing = signal(false);
  protected readonly hasEnded = computed(() => TicketStatusHelper.cannotChangeData(this.ticket().status));
  protected readonly draft = computed(() => this.ticket().draft_comment);
  /**
   * A waiting reply counts as scheduled only if it has a send_at and is not being edited. A draft
   * without a time gives undefined here, and so does a scheduled one once isEditing is true,
   * though draft still holds it.
   */
  protected readonly scheduled = computed(() => (this.draft()?.send_at && !this.isEditing() ? this.draft() : undefined));
  /**
   * Only the id is compared, so a reload that brings a new draft object with the same id does not
   * run the effect below again.
   */
  private readonly draftId = computed(() => this.draft()?.id);
  private readonly frame = viewChild<FormFrameDirective<unknown>>(FormFrameDirective);
  /**
   * Left empty, it means send now. It holds one choice between choose and the next save.
   */
  private how: How = {};

  constructor() {
    const keepFocus = focusKeeper();
    effect(() => {
      // These two reads are what the effect depends on. The ticket and the draft are read inside
      // untracked, or each reload of the ticket would begin the form again.
      this.draftId();
      this.isEditing();
      // The button that was pressed is gone.
      keepFocus();
      // What is written stays when the ticket is read again.
      untracked(() => void this.form.begin(this.ticket().id, this.draft()));
    });
  }

  /** Mornings that are still to come. */
  protected get times(): { label: string; at: string }[] {
    // A getter, so the options are filtered anew at each read and one whose time has passed can
    // drop out. The label follows the reader's time format, while at is a UTC string in the form
    // that send_at takes.
    const { times } = TicketScheduleOptionHelper;
    return times
      .filter((time) => TicketScheduleOptionHelper.isCommentOption(time))
      .map((time) => ({
        label: TicketScheduleOptionHelper.getOptionText(time, this.dateFormatService.timeFormat),
        at: TicketScheduleOptionHelper.getChicagoDateInUTC(time).toISOString(),
      }));
  }

  protected async assign(): Promise<void> {
    if (await this.ticketActionService.openAssigneeModal(this.ticket())) this.page().reload();
  }

  protected choose(how: How): void {
    this.how = how;
  }

  /** Menus stand outside the form. */
  protected sendAt(at: string): void {
    // The time has to be set before the submit, because save takes it from how when it runs.
    this.choose({ send_at: at });
    this.frame()?.submit();
  }

  protected readonly save = async (): Promise<boolean> => {
    // The choice is taken and reset before anything is awaited, so it serves one attempt. If a
    // scheduled send fails, the next plain save starts from an empty how and does not inherit the
    // time.
    const { how } = this;
    this.how = {};
    // Fields of how come last and win over those of the form. A rejected request leaves here, so
    // no success message follows it.
    await this.keep({ ...this.form.written, ...how });
    if (how.send_at) this.notifyService.success(this.scheduledText);
    else if (!how.is_draft) this.notifyService.success($localize`Reply sent`);
    // With how empty the message is "Reply sent" and the result false; with send_at it is "Reply
    // scheduled" and false; with is_draft there is no message and the result is true, the flag
    // that finish takes.
    return !!how.is_draft;
  };

  /** A draft stays in the form, to go on with. */
  protected finish(isDraft = false): void {
    if (!isDraft) this.form.clear();
    this.isEditing.set(false);
    this.page().reload();
  }

  protected async schedule(): Promise<void> {
    // This way does not pass through save, so it has to show the field errors and stop on an
    // invalid form itself.
    this.form.markAllAsTouched();
    if (this.form.invalid) return;
    const dialog = import('./ticket-comment-custom-time-modal.component').then((file) => file.TicketCommentCustomTimeModalComponent);
    const { receiver } = this.ticket();
    // The form is read when the dialog calls this, not when the dialog opens. The spread puts the
    // chosen time over whatever the form holds.
    const save = (send_at: string) => this.keep({ ...this.form.written, send_at });
    if (await this.dialogAction.run(dialog, { client: receiver!, sendAt: this.draft()?.send_at, save }, this.scheduledText)) this.finish();
  }

  protected async cancelComment(): Promise<void> {
    const isCancelled = await this.confirmAction.run({
      title: $localize`You're about to cancel this message`,
      description: $localize`This reply will be permanently deleted.\nNote that this action cannot be undone. Then, you'll be able to write a new reply.`,
      btnConfirmTitle: $localize`Delete`,
      send: () => this.ticketCommentApi.delete(this.draft()!.id),
    });
    if (!isCancelled) return;
    // Reached only once the deletion has gone through. The form forgets the deleted text before
    // the reload, as it does in keep after a send.
    await this.form.forget();
    this.finish();
  }

  /** A reply that waits already is gone on with. */
  private async keep(written: WrittenComment): Promise<void> {
    // Read once, before the request, so the choice between update and add rests on one state of
    // the ticket. Only a new comment names its ticket, with the id turned from text into a number:
    // '42' becomes 42.
    const draft = this.draft();
    await (draft
      ? this.ticketCommentApi.update(draft.id, written)
      : this.ticketCommentApi.add({ feedback_id: Number(this.ticket().id), ...written }));
    await this.form.forget();
  }
}
