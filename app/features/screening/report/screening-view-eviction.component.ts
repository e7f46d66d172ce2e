/*
 * Shows the eviction report of a screening request, behind a gate that is settled once when the
 * component starts. ngOnInit() decides whether the landlord must first accept a compliance modal:
 * acceptance, or no need for it, sets isOpen, while a refusal leaves it false and emits the tab to
 * go to instead. The computed signals derive the report, its records and the header facts from the
 * screening input, and factsOf() turns one record into rows.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input, output, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { EvictionRecord } from '../api/screening-report';
import type { ScreeningRequest } from '../api/screening-request';
import { TransUnionConfig } from '../api/screening-score.helper';
import { ScreeningStorageService } from '../api/screening-storage.service';
import { ScreeningRequestConsumerHelper } from './background-report.helper';
import { ScreeningReportHelper, ScreeningViewTab } from '../api/screening-report.helper';
import { TransUnionActionService } from './trans-union-action.service';

/** What courts know of evictions. In one county landlords first agree to its rules. */
@Component({
  selector: 'screening-view-eviction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, FactsComponent, PanelMainPlaceholderComponent, PhoneComponent],
  templateUrl: './screening-view-eviction.component.html',
  styleUrl: './screening-view-eviction.component.css',
})
export class ScreeningViewEvictionComponent implements OnInit {
  readonly screening = input.required<ScreeningRequest>();
  /**
   * Carries the tab to show in place of this one. The component only emits it and does not
   * navigate itself.
   */
  readonly evictionModalDecline = output<ScreeningViewTab>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly screeningStorageService = inject(ScreeningStorageService);
  private readonly transUnionActionService = inject(TransUnionActionService);
  private readonly userService = inject(UserService);

  /** Nothing is shown before the landlord has agreed. */
  protected readonly isOpen = signal(false);
  /**
   * Read once at construction, so a later change of role would not show in this instance.
   */
  protected readonly isTenant = this.userService.isTenant();
  protected readonly callCenterPhone = TransUnionConfig.callCenterPhone;
  protected readonly report = computed(() => this.screening().trans_union_eviction_report);
  /**
   * An absent report and a report without Records both come out as an empty list.
   */
  protected readonly records = computed(() => this.report()?.Records ?? []);
  protected readonly facts = computed<Fact[]>(() => {
    const { application } = this.screening();
    return [
      { label: $localize`Name:`, value: ScreeningRequestConsumerHelper.getName(this.screening()) },
      { label: $localize`Address:`, value: ScreeningRequestConsumerHelper.getAddress(this.screening()) },
      { label: $localize`Requested by:`, value: application.landlord.name },
      { label: $localize`Property location:`, value: application.property?.fullAddress },
    ];
  });

  /**
   * The input is read here and not in the constructor, because a required input throws when it is
   * read before it has been set. The hook runs once for each instance, with the request it holds
   * at that moment.
   */
  async ngOnInit(): Promise<void> {
    const { id, application } = this.screening();
    // All three must hold: the user is a landlord, the storage service still asks for the modal
    // for this request id, and the property passes the county check. The && stops at the first
    // that fails, so for a tenant neither the storage nor the property is looked at.
    const isRequired =
      this.userService.isLandlord() &&
      this.screeningStorageService.isEvictionModalRequired(id) &&
      ScreeningReportHelper.isMiamiDadeCounty(application.property);
    // The modal is opened only when it is required, and awaited before anything else happens. If
    // its promise rejects, neither branch runs and isOpen stays false.
    if (isRequired && !(await this.transUnionActionService.showEvictionComplianceModal(id))) {
      this.evictionModalDecline.emit(ScreeningViewTab.Credit);
    } else this.isOpen.set(true);
  }

  /**
   * The court line skips missing parts: a court and a state without a county are joined as "court,
   * state", with no stray comma. The fields that are not named in the signature stay together in
   * `record`. The amount is compared with null and not tested for truth, so a judgment of 0 is
   * still written as an amount.
   */
  protected factsOf({ CaseNumber, CaseType, FileDate, Court, County, State, Plaintiff, Defendant, ...record }: EvictionRecord): Fact[] {
    const day = (date: string | undefined) => (date ? this.dateFormatService.format(date, 'date') : null);
    return [
      { label: $localize`Case`, value: CaseNumber },
      { label: $localize`Type`, value: CaseType },
      { label: $localize`Filed`, value: day(FileDate) },
      { label: $localize`Court`, value: [Court, County, State].filter(Boolean).join(', ') },
      { label: $localize`Plaintiff`, value: Plaintiff },
      { label: $localize`Defendant`, value: [Defendant?.FirstName, Defendant?.LastName].filter(Boolean).join(' ') },
      { label: $localize`Disposition`, value: record.Disposition },
      { label: $localize`Judgment`, value: day(record.JudgmentDate) },
      {
        label: $localize`Amount`,
        value: record.JudgmentAmount == null ? null : this.currencyService.getAmount(Number(record.JudgmentAmount), 'USD'),
      },
    ];
  }
}
