/*
 * Lets a landlord plan, change or cancel a rise or a cut of a lease's rent. The page loads the
 * lease and its planned change together, read() turns them into the form's first values, and the
 * computed fields derive the new amount and the days from that record. save() sends the form and
 * leaves a notice for after the navigation, while cancel() asks first. The computed fields read
 * the record without a check, so they are for use once it is loaded.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { WayBack } from '@app/core/router/way-back';
import { isLastDayOfTheMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { type DateInput, toDateTime } from '@app/ui/services/dates/date-time';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { NumberWithSuffixPipe } from '@app/ui/services/text/number-with-suffix.pipe';
import { forkJoin, map } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import { leaseIncreaseRentTypeI18n } from '../api/lease-labels';
import { LeaseRentEditApi, type RentChangeBody } from '../api/lease-rent-edit.api';
import { LeaseRules } from '../api/lease-rules';
import { LeaseSplitHelper } from '../api/lease-split.helper';
import type { LandlordLease } from '../api/lease-write';
import {
  LeaseIncreaseRentMethod as Method,
  LeaseIncreaseRentType as Type,
  type PlannedRentChange,
  RentChangeAmountHelper,
  RentChangeDateHelper,
} from '../api/rent-change';
import { termOf } from '../form/models/charge';
import { LeaseLateFeeFieldsComponent } from '../shared/lease-late-fee-fields.component';
import { LeaseRentChangeActionService } from './lease-rent-change-action.service';
import { LeaseRentEditForm } from './lease-rent-edit.form';

interface PlannedChange {
  id: number;
  lease: LandlordLease;
  /**
   * Its rent is the present one. Its type is empty as long as nothing is planned, and save() tells
   * a first plan from an update by that.
   */
  change: PlannedRentChange;
}

/**
 * Brings dates of different forms to one kind of day string, so that the days handed to
 * isValidDate are written alike.
 */
const toDay = (date: DateInput): string => toDateTime(date).format(NamedFormats.DBDateString);

/** Plans a higher or a lower rent, or changes what was planned. */
@Component({
  selector: 'lease-rent-edit-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    CurrencyFormatPipe,
    DateFormatPipe,
    ExplanationBannerModule,
    FormPageModule,
    LeaseLateFeeFieldsComponent,
    PermissionTooltipDirective,
    PicklineInputStubComponent,
  ],
  templateUrl: './lease-rent-edit-form.component.html',
})
export class LeaseRentEditFormComponent {
  private readonly actionService = inject(LeaseRentChangeActionService);
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly leaseRentEditApi = inject(LeaseRentEditApi);
  private readonly notifyService = inject(NotifyService);
  /**
   * Taken once, when the component is made; isAllowed and read() judge by this same day.
   */
  private readonly today = toDay(inject(DateFormatService).today());
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  /**
   * A template sees just the members of its class, so the enum has to be one.
   */
  protected readonly Method = Method;
  protected readonly frequencies = recurrenceFrequencyLabels;
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  protected readonly types = Object.values(Type).map((key) => ({
    key,
    value: $localize`Rent ${leaseIncreaseRentTypeI18n[key].toLowerCase()}:type:?`,
  }));
  protected readonly methods = [
    { key: Method.Fixed, value: $localize`Fixed amount` },
    { key: Method.Percent, value: $localize`Percentage` },
  ];

  /**
   * Making the form also sets up its subscriptions, which enable the amount or the percent as the
   * method changes.
   */
  protected readonly form = new LeaseRentEditForm().formGroup;
  protected readonly value = controlValueSignal(this.form);
  protected readonly page: FormPage<PlannedChange> = new FormPage<PlannedChange>({
    // forkJoin gives its pair when both requests are done, and fails if either does.
    load: (id) =>
      forkJoin([this.landlordLeaseApi.getItem(id), this.leaseRentEditApi.getItem(id)]).pipe(
        map(([lease, change]) => {
          const planned = { id: lease.id, lease, change };
          // Past this check change.rent is set, which rent() and read() rely on. Otherwise the
          // function ends without a record: the user is told why and led on to the lease.
          if (change.rent && LeaseRules.canIncreaseDecreaseRent(lease.lease_status)) return planned;
          this.notifyService.info($localize`Only the recurring rent of an active lease can be changed.`);
          this.wayBack.goOn(this.getLink(planned));
        }),
      ),
    list: { name: $localize`Tenants`, link: TenantRoute.List },
    link: () => this.getLink(this.page.record()!),
    name: ({ lease }) => $localize`Lease #${lease.name}:name:`,
    edit: { heading: $localize`Change rent` },
    read: (planned) => this.read(planned),
  });

  protected readonly rent = computed(() => this.page.record()!.change.rent!);
  /**
   * The last day of the month is said in words, since its number differs from month to month. A
   * rent without a day shows a dash.
   */
  protected readonly dueDay = computed(() => {
    const { day } = this.rent();
    if (!day) return '—';
    return isLastDayOfTheMonth(day) ? $localize`Last day of the month` : NumberWithSuffixPipe.transform(day);
  });
  /**
   * The amount and the percent take turns in being enabled, and a disabled control is left out of
   * its group's value, so null stands in for the absent one. The result starts from the current
   * rent and follows the form.
   */
  protected readonly newAmount = computed(() => {
    const { type, method, amount = null, percent = null } = this.value();
    return RentChangeAmountHelper.getNewRentAmount({ type, method, amount, percent, currentAmount: this.rent().amount });
  });
  /** Some invoices are posted days ahead. */
  protected readonly firstDay = computed(() => this.getNextDate(this.page.record()!.lease));
  protected readonly lastDay = computed(() => termOf(this.page.record()!.lease).to);
  /**
   * An arrow function, so it can be handed on as a value and still find the rent and today.
   */
  protected readonly isAllowed = (day: DateInput): boolean => RentChangeDateHelper.isValidDate(this.rent(), toDay(day), this.today);

  protected readonly save = async (): Promise<PlannedChange> => {
    const { lease, change } = this.page.record()!;
    // Two views of one form. The raw value keeps the disabled controls, and thus the method that
    // read() locks for some leases. form.value leaves them out, and with them the late fee amounts
    // that don't belong to the chosen kind. So the body takes the fees from the second and the
    // rest from the first.
    const body = this.form.getRawValue();
    const { late_fee_settings } = this.form.value;
    // With neither fee on there are no settings to send, so undefined overrides those that the raw
    // value brought.
    const hasLateFees = late_fee_settings?.type_onetime || late_fee_settings?.type_daily;
    await this.leaseRentEditApi.save(lease.id, {
      ...body,
      late_fee_settings: hasLateFees ? late_fee_settings : undefined,
    } as RentChangeBody);
    // Reached once the save has succeeded, so a failure announces nothing. The notice is put off
    // until the form has been left. change is still what was loaded before the save: without a
    // type the text says that a change was scheduled, with one that the settings were updated.
    this.wellDoneService.callAfterNavigate(() => {
      this.notifyService.clear();
      void this.actionService.confirmAfterUpdate(body.type, !!change.type);
    });
    return this.page.record()!;
  };

  protected async cancel(type: Type): Promise<void> {
    const planned = this.page.record()!;
    // A landlord who says no stays on the form, with the plan as it was.
    if (await this.actionService.cancel(planned.id, type)) this.wayBack.go(this.getLink(planned));
  }

  /** A new one is proposed for the next invoice. */
  private read({ lease, change: { rent, ...change } }: PlannedChange): object {
    // For a lease that can be split the method is locked; save() still sends it, from the raw
    // value.
    if (LeaseSplitHelper.canSplit(lease)) this.form.controls.method.disable();
    const next = this.getNextDate(lease);
    // The spread comes last, so the start_date of an existing plan wins over the proposal. The
    // next invoice date is proposed if isValidDate accepts it; otherwise the field stays empty,
    // and as it is required the landlord has to choose a day. The rent was taken out of the change
    // above, since the form has no control for it.
    return { start_date: RentChangeDateHelper.isValidDate(rent!, next, this.today) ? next : null, ...change };
  }

  private getNextDate(lease: LandlordLease): string {
    // Once the rent has been posted, its next date counts, say 2027-11-01; until then the rent's
    // own invoice_date does.
    const { posted, invoice_date } = lease.lease_transactions.rent!;
    return posted?.next.date ?? invoice_date!;
  }

  private getLink({ lease }: PlannedChange): string {
    return TenantRoute.LeaseView(lease.tenant!.id, lease.id);
  }
}
