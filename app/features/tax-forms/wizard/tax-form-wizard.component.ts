/*
 * Leads a landlord through choosing type and year, checking the sender, picking recipients,
 * verifying amounts and sharing copies, up to the generated forms. Each step edits a form kept in
 * this component, and its save writes the outcome to the state provided here, from which the later
 * steps read. The order matters: the checks rely on the type, year and sender stored by earlier
 * steps. Going through an earlier step again drops the results that depended on it, such as the
 * generated files.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, FormRecord, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { UserService } from '@app/core/user/user.service';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { ReportType } from '@app/features/reports/api/report-type';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { type TaxFormData, type TaxFormFile, type TaxFormRecipient, type TaxFormSender, TaxFormTab, taxFormRoles } from '../api/tax-form';
import { TaxFormYearService } from '../api/tax-form-year.service';
import { TaxFormApi } from '../api/tax-form.api';
import { TaxFormActionService } from '../tax-form-action.service';
import { TaxFormState } from '../tax-form.state';
import { TaxFormAmountsStepComponent } from './tax-form-amounts-step.component';
import { TaxFormFilesStepComponent } from './tax-form-files-step.component';
import { TaxFormRecipientsStepComponent } from './tax-form-recipients-step.component';
import { TaxFormRecipientsForm } from './tax-form-recipients.form';
import { TaxFormSenderStepComponent } from './tax-form-sender-step.component';
import { TaxFormSenderForm } from './tax-form-sender.form';
import { TaxFormWizardEmailShareComponent } from './tax-form-wizard-email-share.component';

/** From whom a landlord has paid in a year to a form for each of them. */
@Component({
  selector: 'tax-form-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioPointComponent,
    KsWizardStepDirective,
    PicklineFormsModule,
    TaxFormAmountsStepComponent,
    TaxFormFilesStepComponent,
    TaxFormRecipientsStepComponent,
    TaxFormSenderStepComponent,
    TaxFormWizardEmailShareComponent,
    UserRoleI18nPipe,
    WizardLayoutComponent,
  ],
  templateUrl: './tax-form-wizard.component.html',
  styleUrl: './tax-form-wizard.component.css',
  providers: [TaxFormState],
})
export class TaxFormWizardComponent {
  protected readonly state = inject(TaxFormState);
  private readonly taxFormActionService = inject(TaxFormActionService);
  private readonly taxFormApi = inject(TaxFormApi);
  private readonly wayBack = inject(WayBack);

  protected readonly exitLink = ReportRoute.TaxForm;
  protected readonly roles = taxFormRoles;
  protected readonly years = inject(TaxFormYearService).getYearOptions();
  /**
   * Reads the years, so it must stay below them. The last option is preselected; without options
   * the year is null and the required validator fails.
   */
  protected readonly choice = new FormGroup({
    recipient_type: new FormControl<TaxFormData['recipient_type'] | null>(null, Validators.required),
    year: new FormControl<number | null>(this.years.at(-1)?.key ?? null, Validators.required),
  });
  protected readonly sender = new TaxFormSenderForm(inject(UserService).masterOrSelf()).formGroup;
  protected readonly recipients = new TaxFormRecipientsForm();
  /** By the recipients' ids, as the switches for copies. */
  protected readonly amounts = new FormRecord<FormControl<number | null>>({});
  /**
   * Filled when the amounts are saved, so it is empty until then.
   */
  protected readonly shares = new FormRecord<FormControl<boolean>>({});
  /**
   * Files stand for a finished run: they are set by create and emptied whenever recipients or
   * amounts are saved again.
   */
  protected readonly files = signal<readonly TaxFormFile[]>([]);

  protected readonly page = new WizardPage({
    param: null,
    // The form data is read after the wait, so that it is what the initialisation has left in the
    // state. Undefined becomes null, which begin takes as a fresh start.
    load: async () => {
      await this.state.initRecipientsData();
      return this.state.formData() ?? null;
    },
    begin: (data) => this.begin(data),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb(reportTypeI18n[ReportType.TaxForm]);
  }

  private begin(data: TaxFormData | null): Wizard {
    // On a group, setValue throws for a missing or unknown key, so the data must have just the
    // keys of the choice. It doesn't mark the group dirty, so a restored choice alone is no change
    // for isChanged.
    if (data) this.choice.setValue(data);
    return new Wizard({
      categories: {
        type: $localize`Type and year`,
        sender: $localize`You`,
        recipients: $localize`Recipients`,
        amounts: $localize`Amounts`,
        emails: $localize`Copies`,
        forms: $localize`Forms`,
      },
      steps: [
        {
          id: 'type',
          category: 'type',
          title: $localize`Whom have you paid?`,
          description: $localize`Each of them gets a form about one year.`,
          control: this.choice,
          save: async () => this.choose(),
        },
        {
          id: 'sender',
          category: 'sender',
          title: $localize`Your information.`,
          description: $localize`Please check your information being as payer.`,
          control: this.sender,
          // The raw value includes disabled controls, which the plain value would leave out.
          save: async () => this.state.setSender(this.sender.getRawValue() as TaxFormSender),
        },
        {
          id: 'recipients',
          category: 'recipients',
          title: $localize`Who gets a form?`,
          description: $localize`Each needs a taxpayer number and an address.`,
          control: this.recipients,
          isNextHeld: true,
          save: () => this.checkRecipients(),
        },
        {
          id: 'amounts',
          category: 'amounts',
          title: $localize`Amounts verified`,
          control: this.amounts,
          save: () => this.checkAmounts(),
        },
        {
          id: 'emails',
          category: 'emails',
          title: $localize`Who gets a copy?`,
          description: $localize`It is sent as soon as you create the forms.`,
          control: this.shares,
          nextText: $localize`Create forms`,
          save: () => this.create(),
        },
        {
          id: 'forms',
          category: 'forms',
          title: $localize`Your forms are ready`,
          description: $localize`Please file them with the tax office yourself: ${window.company.title}:brand: files nothing.`,
        },
      ],
      finishText: $localize`Done`,
      isWholeCategory: true,
      // Once there are files, nothing is left to lose. Before that, a stored sender counts as a
      // change, as does an edit in either of the first two forms.
      isChanged: () => !this.files().length && (!!this.state.sender() || this.choice.dirty || this.sender.dirty),
      // Nothing remains to be sent at the end: saving the step for copies has created the forms
      // already.
      send: async () => undefined,
      sent: () => this.wayBack.go(ReportRoute.List),
    });
  }

  /** Other people are asked for with another type or year. */
  private choose(): void {
    this.state.setFormData(this.choice.getRawValue() as TaxFormData);
    // Back to null, which means unread, and to nobody left out. The empty list passed on next then
    // removes the amounts, the stored recipients and the files.
    this.recipients.reset();
    this.setRecipients([]);
  }

  private async checkRecipients(): Promise<void> {
    // Undefined until the list is read; the form's validator reports it as incomplete for as long.
    const recipients = this.recipients.chosen!;
    // Comes before anything is stored: if the host refuses, the error leaves this method and the
    // state keeps the earlier recipients.
    await this.taxFormApi.validate({ tab: TaxFormTab.Recipients, recipients, sender: this.state.sender()! });
    this.setRecipients(recipients);
  }

  /** Amounts that were entered before stay. */
  private setRecipients(recipients: readonly TaxFormRecipient[]): void {
    // Control names are strings, so the ids are compared as strings too.
    const ids = recipients.map(({ id }) => String(id));
    for (const id of Object.keys(this.amounts.controls)) if (!ids.includes(id)) this.amounts.removeControl(id);
    // An existing control is kept by registerControl together with what was typed. With controls
    // for 4 and 9 and recipients 9 and 12, 4 is removed, 9 keeps its amount, and 12 starts with
    // the amount it came with.
    for (const { id, amount } of recipients) {
      // A cent alone is refused by the host.
      this.amounts.registerControl(String(id), new FormControl(amount, [Validators.required, Validators.min(0.02)]));
    }
    this.state.setRecipients(recipients);
    this.files.set([]);
  }

  private async checkAmounts(): Promise<void> {
    // Copies the entered amounts into new recipient objects. Each has a control, because
    // setRecipients makes one for everybody it stores.
    const recipients = this.state.recipients().map((each) => ({ ...each, amount: this.amounts.controls[each.id]!.value }));
    await this.taxFormApi.validate({ tab: TaxFormTab.AmountsVerified, recipients, ...this.state.formData()! });
    this.state.setRecipients(recipients);
    // Unlike registerControl, setControl replaces what is there, so each save of the amounts sets
    // the switches anew: on for a recipient with an email address, off for one without.
    for (const { id, email } of recipients) this.shares.setControl(String(id), new FormControl(!!email, { nonNullable: true }));
    this.files.set([]);
  }

  /** False while somebody who shall get a copy can't be reached. */
  private async create(): Promise<boolean> {
    const data = this.state.formData()!;
    const chosen = this.state.recipients().map((each) => ({ ...each, is_shared: this.shares.controls[each.id]!.value }));
    // Somebody without an address is no obstacle as long as their switch is off.
    const unreached = chosen.filter(({ email, is_shared }) => is_shared && !email);
    // The dialog opens just when an address is lacking. An empty array means that nothing had to
    // be asked and is truthy, so it passes the check below, while a dismissed dialog stops here
    // before anything is generated.
    const emails = unreached.length
      ? await this.taxFormActionService.addRecipientsEmails({ recipients: unreached, recipient_type: data.recipient_type })
      : [];
    if (!emails) return false;
    // With 4 reachable and 7 just entered in the dialog, 7 takes the new address and 4 keeps its
    // own.
    const recipients = chosen.map((each) => ({ ...each, email: emails.find(({ id }) => id === each.id)?.email ?? each.email }));
    // Stored before the forms are generated, so that addresses survive a failed request and aren't
    // asked for again on the next try.
    this.state.setRecipients(recipients);
    const { files } = await this.taxFormApi.generate({ ...data, sender: this.state.sender()!, recipients });
    this.files.set(files);
    return true;
  }
}
