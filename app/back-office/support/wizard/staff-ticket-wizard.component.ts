/*
 * Leads staff through four steps to write a new ticket to a user: receiver, text, attachments and
 * time. Each step owns a form control or group declared as a field, and the wizard and the
 * template share these same objects. When the wizard sends, create gathers the values of all steps
 * into one request, and leave then moves on to the new ticket with a closing dialog. The message
 * starts out with the company's footer in it, and a validator sees to it that something is written
 * besides.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { CompanyFilterService } from '@app/back-office/shell/api/company-filter.service';
import type { Ticket } from '@app/features/support/api/ticket';
import { TicketLimits } from '@app/features/support/api/ticket-terms';
import { attachmentControls, descriptionControls } from '@app/features/support/shared/ticket.form';
import { TicketWizardAttachmentComponent } from '@app/features/support/shared/ticket-wizard-attachment.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RemoveHtmlTagsPipe } from '@app/ui/services/text/remove-html-tags.pipe';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { getTicketCommentFooter } from '../api/ticket-comment-footer';
import { TicketDeskRoute } from '../api/ticket-desk-route';
import { TicketDeskApi } from '../api/ticket-desk.api';
import { TicketScheduleHelper } from '../api/ticket-schedule.helper';
import { DeskUserSelectComponent } from '../pickers/desk-user-select.component';
import { ReceiverTimeComponent } from '../view/receiver-time.component';

/** The editor may write the markup around them anew. */
const wordsOf = (markup: string): string => new RemoveHtmlTagsPipe().transform(markup).replace(/\s/g, '');

/** Staff write to a user first. */
@Component({
  selector: 'ticket-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DeskUserSelectComponent,
    KsWizardStepDirective,
    PicklineFormsModule,
    ReceiverTimeComponent,
    TicketWizardAttachmentComponent,
    VellumEditorComponent,
    WizardLayoutComponent,
  ],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="wizard">
      <ng-template ksWizardStep="user">
        <desk-user-select
          data-test="receiver"
          i18n-label
          label="User"
          name="receiver_id"
          validationField
          [filter]="{ roles }"
          [formControl]="receiver"
          (userChange)="client.set($event)"
        />
      </ng-template>
      <ng-template ksWizardStep="description">
        <div class="grid-form" [formGroup]="description">
          <pickline-input data-test="ticket-title" formControlName="subject" i18n-label label="Title" name="subject" validationField />
          <vellum-editor formControlName="message" i18n-label label="Details" name="message" type="light" validationField />
        </div>
      </ng-template>
      <ng-template ksWizardStep="attachments"><ticket-wizard-attachment [form]="attachments" /></ng-template>
      <ng-template ksWizardStep="schedule">
        <pickline-date-time-picker
          allowClear
          data-test="schedule-ticket"
          i18n-label
          label="Date & time"
          name="send_at"
          validationField
          [formControl]="schedule"
          [min]="earliest"
        />
        @if (client(); as person) {
          <receiver-time [client]="person" [value]="sendAt()" />
        }
      </ng-template>
    </ks-wizard-layout>
  `,
  styles: `
    pickline-date-time-picker {
      max-width: 410px;
    }
  `,
})
export class StaffTicketWizardComponent {
  private readonly ticketApi = inject(TicketDeskApi);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly exitLink = TicketDeskRoute.Board;
  protected readonly roles = [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Tenant, UserRole.Owner, UserRole.Professional];
  /**
   * The receiver can be preset by a route parameter: '12' becomes 12. A missing or unreadable one
   * becomes NaN, and with it 0 falls to null, which the required validator refuses until a user is
   * picked.
   */
  protected readonly receiver = new FormControl<number | null>(
    Number(inject(UIRouter).globals.params['receiver_id']) || null,
    Validators.required,
  );
  /**
   * Filled by the user select, which reports the person and not just the id. Until then the time
   * of the receiver is not shown in the last step.
   */
  protected readonly client = signal<Pick<User, 'name' | 'time_zone'> | undefined>(undefined);
  protected readonly description = new FormGroup(descriptionControls());
  protected readonly attachments = new FormGroup(attachmentControls());
  /**
   * Null means that the ticket is sent at once.
   */
  protected readonly schedule = new FormControl<string | null>(null);
  /**
   * valueChanges does not emit the initial value, so this is undefined until the picker is first
   * used. It serves the display only; create reads the control itself.
   */
  protected readonly sendAt = toSignal(this.schedule.valueChanges);
  /**
   * Worked out once, when the component is created, in the time zone of the date service.
   */
  protected readonly earliest = TicketScheduleHelper.getMinTimeForSchedule(
    TicketLimits.MINIMUM_WAITING_MINUTES,
    inject(DateFormatService).timeZone,
  ).format('MM/dd/yyyy HH:mm');

  /**
   * The ids of the steps have to match the ksWizardStep names in the template, as that is how a
   * step finds its content. The controls must be declared above, because field initializers run in
   * order and would otherwise pass undefined.
   */
  protected readonly wizard = new Wizard<Ticket>({
    categories: { user: $localize`User`, description: $localize`Description`, additional: $localize`Additional` },
    steps: [
      { id: 'user', category: 'user', title: $localize`To whom do you write?`, control: this.receiver },
      {
        id: 'description',
        category: 'description',
        title: $localize`Share ticket details!`,
        description: $localize`Describe your message in few words`,
        control: this.description,
      },
      { id: 'attachments', category: 'additional', title: $localize`Attachments`, control: this.attachments },
      {
        id: 'schedule',
        category: 'additional',
        title: $localize`Schedule ticket`,
        description: $localize`You can schedule the ticket message for later or send it now`,
        control: this.schedule,
      },
    ],
    finishText: $localize`Create a ticket`,
    // The ticket that create resolves to is what sent receives, so the id in the next line is that
    // of the new ticket.
    send: () => this.create(),
    sent: ({ id }) => this.leave(id),
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Tickets board`, TicketDeskRoute.Board);
    breadcrumbService.addLinkCrumb($localize`Add ticket`);
    const { companyFilter } = inject(CompanyFilterService);
    // The company is read once here, so the footer is that of the company selected when the wizard
    // is opened.
    const support_url = inject(SiteUrlService).getSupportUrl('', companyFilter);
    const closing = getTicketCommentFooter(companyFilter.id, { support_url });
    const { message } = this.description.controls;
    const reason = $localize`Write your message above these lines`;
    // Compares words only, without tags and white space, so "<p>Best regards</p>" and "<div>Best
    // regards</div>" count as the same text. A message equal to the footer is refused; one more
    // word makes the two differ and lifts the error. addValidators keeps the validators the
    // control already has.
    message.addValidators(({ value }) => (wordsOf(value) === wordsOf(closing) ? { pattern: { reason } } : null));
    // Set after the validator is added, because addValidators does not check the value by itself.
    // Setting it runs the check, so the step is invalid from the start.
    message.setValue(closing);
  }

  private create(): Promise<Ticket> {
    const { files, video } = this.attachments.getRawValue();
    const send_at = this.schedule.value;
    // Optional parts are left out of the request, not sent empty. With no files the expression is
    // 0, and spreading 0 adds no key; an empty video or time works the same way.
    return this.ticketApi.create({
      ...this.description.getRawValue(),
      receiver_id: this.receiver.value!,
      ...(files.length && { files }),
      ...(video && { video }),
      ...(send_at && { send_at }),
    });
  }

  private leave(id: string): void {
    const dialog = import('./ticket-well-done-modal.component').then((file) => file.TicketWellDoneModalComponent);
    // The dialog is handed over before the navigation begins, since it is to open after it. It is
    // told only whether a time was set, and picks its text by that.
    this.wellDoneService.openAfterNavigate(dialog, { isScheduled: !!this.schedule.value });
    this.wayBack.goOn(TicketDeskRoute.View(id));
  }
}
