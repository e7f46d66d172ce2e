/*
 * Runs the page on which the rows of a report are chosen. The kind in the address picks an entry
 * of reportPages, which says what sections, selects and groupings there are. The first answer of
 * the host fills the form. From then on, each change in the main group asks for filters again, and
 * the answer in data renews the lists and flags. Signals made from the form decide what is shown,
 * and effects take back a grouping that the chosen filters leave without sense.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { SelectSettings } from '@app/ui/forms/select/select-settings';
import { ReportGenerateSectionComponent } from '../shared/report-generate-section.component';
import { ReportSectionBodyDirective, ReportSectionDescriptionDirective, ReportSectionTitleDirective } from '../shared/report-section-slots';
import { ReportPageLayoutComponent } from '../shared/report-page-layout.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { DateRangePreset, DateRangePresetLabels } from '@app/ui/forms/dates/date-range-preset.options';
import { DateRangeHelper, type DateRangeOption } from '@app/ui/forms/dates/date-range.helper';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { type RawParams, UIRouter } from '@uirouter/core';
import { EMPTY, catchError, finalize, switchMap } from 'rxjs';
import { type ReportFilters, ReportGroupByType, type ReportValues, reportGroupByTypeI18n } from '../api/report-filters';
import { ReportGenerateApi } from '../api/report-generate.api';
import { ReportType } from '../api/report-type';
import { ReportGenerateActionService } from './report-generate-action.service';
import { ReportGenerateButtonsComponent } from './report-generate-buttons.component';
import { ReportGeneratePreviewLoadingBarComponent } from './report-generate-preview-loading-bar.component';
import { ReportGenerateForm } from './report-generate.form';
import { ReportGenerateService } from './report-generate.service';
import { ReportOptionalColumnsComponent } from './report-optional-columns.component';
import { type ReportSelect, reportPages } from './report-pages';

/** Which choice leaves nothing to group by. */
const emptied: Partial<Record<ReportGroupByType, [by: ReportSelect['name'], reason: string]>> = {
  [ReportGroupByType.Category]: ['category_id', $localize`Active if 'All' categories are chosen`],
  [ReportGroupByType.SubCategory]: ['sub_category_id', $localize`Active if 'All' subcategories are chosen`],
  [ReportGroupByType.Property]: ['property_id', $localize`Active if 'All' properties are chosen`],
  [ReportGroupByType.Unit]: ['unit_id', $localize`Active if 'All' units in a multi-unit property are chosen`],
};

/** The page of every report that is made of chosen rows: the state names its kind, and that what stands on it. */
@Component({
  selector: 'report-generate',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioPointComponent,
    LinkDirective,
    PicklineFormsModule,
    RecordShareComponent,
    ReportGenerateButtonsComponent,
    ReportGeneratePreviewLoadingBarComponent,
    ReportGenerateSectionComponent,
    ReportOptionalColumnsComponent,
    ReportPageLayoutComponent,
    ReportSectionBodyDirective,
    ReportSectionDescriptionDirective,
    ReportSectionTitleDirective,
    TooltipDirective,
  ],
  templateUrl: './report-generate.component.html',
  styles: `
    .foot {
      position: sticky;
      bottom: 0;
      z-index: 1;
      border-radius: 0 0 var(--radius-lg) var(--radius-lg);
      background: var(--surface);
    }

    .note {
      margin: var(--space-1) 0 0;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    .grouping {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3) var(--space-5);
      align-content: start;
      align-items: baseline;
    }
  `,
})
export class ReportGenerateComponent {
  private readonly reportGenerateActionService = inject(ReportGenerateActionService);
  private readonly reportGenerateApi = inject(ReportGenerateApi);
  private readonly reportGenerateService = inject(ReportGenerateService);
  private readonly userService = inject(UserService);

  /** The address may name whom or what it is about. */
  private readonly params = inject(UIRouter).globals.params as RawParams as ReportValues & { reportType: ReportType };
  /**
   * Read once, as the fields below it are built for this one kind.
   */
  protected readonly type = this.params.reportType;
  /**
   * The kind must have an entry in reportPages. The fields below read page at once and would throw
   * without it.
   */
  protected readonly page = reportPages[this.type]!;
  protected readonly form = new ReportGenerateForm();
  /**
   * The first answer only. Later ones go into data, while this keeps the dates with which the
   * report began.
   */
  protected readonly first = new RecordPage<ReportFilters>({
    param: null,
    load: () => {
      // Only these five are taken from the address. Other parameters, the kind among them, are not
      // sent as filters.
      const { active_leases, owner_id, property_id, provider_id, tenant_id } = this.params;
      return this.reportGenerateApi.getFilters(this.type, {
        is_default: true,
        active_leases,
        owner_id,
        property_id,
        provider_id,
        tenant_id,
      });
    },
  });
  /**
   * Undefined until the form has been filled, which is also the sign that changes of the form may
   * be sent.
   */
  protected readonly data = signal<ReportFilters | undefined>(undefined);
  protected readonly isLoading = signal(false);
  /**
   * A function, so that whoever holds it gets the values of the moment it is called.
   */
  protected readonly valuesNow = () => this.form.values;

  /**
   * Form controls are no signals. Without these two copies, the computed values below would not
   * notice a change in the form.
   */
  private readonly main = toSignal(this.form.main.valueChanges, { initialValue: this.form.main.value });
  private readonly optional = toSignal(this.form.optional.valueChanges, { initialValue: this.form.optional.value });
  /** "All time" begins with the first record. */
  protected readonly dateOptions = computed((): DateRangeOption[] => {
    // Taken from the first answer and not from data, so the range of "All time" does not shrink
    // when the user picks shorter dates.
    const { gte, lte } = this.first.record()?.filters.date ?? {};
    const all = { key: DateRangePreset.All, ...DateRangePresetLabels.all, date: [gte, lte].map((day) => toDateTime(day)) };
    // Without a first day there is no "All time", only the usual presets.
    return gte ? [all, ...DateRangeHelper.getOptions()] : DateRangeHelper.getOptions();
  });
  /**
   * True where the kind needs a certain filter for its preview and that filter is empty. With
   * previews 'tenant_id' and no tenant chosen it is true. Kinds that name no filter always give
   * false.
   */
  protected readonly isPreviewMissing = computed(() => !!this.page.previews && !this.main()[this.page.previews]);
  protected readonly previewNote = this.reportGenerateActionService.getPreviewTooltip(this.type);
  /**
   * Counts only once a property is chosen. A property with one unit, or with no list of units,
   * gives true; without a property the number of units doesn't matter.
   */
  private readonly isSingleUnit = computed(() => !!this.main().property_id && (this.data()?.options.units?.length ?? 0) < 2);
  protected readonly groups = computed(() => {
    const isOn = !!this.optional().group_by;
    // A grouping is emptied when its own filter has a value. With category_id 12 all rows share
    // one category, so Category is disabled and its tooltip says why. Payer/Payee and payment
    // method have no entry in emptied, so they stay available. While grouping is off, all are
    // disabled and have no tooltip, as the switch itself is the reason.
    return (this.page.groups ?? []).map((key) => {
      const [by, reason] = emptied[key] ?? [];
      const isEmptied = !!by && (!!this.main()[by] || (key === ReportGroupByType.Unit && this.isSingleUnit()));
      return { key, text: reportGroupByTypeI18n[key], isDisabled: !isOn || isEmptied, isEmptied, tooltip: isOn && isEmptied ? reason : '' };
    });
  });

  /** Why there is nothing to group by, where there is only one way. */
  protected readonly ungrouped = computed(() => {
    // The same rule as in groups, for kinds that have a single fixed grouping. An empty string
    // means that grouping is possible, and the effect below relies on that.
    const { key } = this.page.groupedBy ?? {};
    const [by, reason] = (key && emptied[key]) ?? [];
    return by && (this.main()[by] || (key === ReportGroupByType.Unit && this.isSingleUnit())) ? reason! : '';
  });
  protected readonly groupText = this.page.groupedBy?.text ?? $localize`Combine by`;
  private readonly hasOwners = computed(() => this.userService.isPM(this.userService.master()));
  /** Of all contacts, tenants alone have leases. */
  protected readonly sections = computed(() => {
    // True for other kinds whatever the role, since only the contacts report mixes people with and
    // without leases.
    const hasLeases = this.type !== ReportType.Contacts || this.main().role === UserClientRole.Tenant;
    return this.page.sections.filter((section) => (hasLeases || section !== 'lease') && (this.hasOwners() || section !== 'hidden'));
  });
  /**
   * Calls a method that uses page and reportGenerateService, so it has to stay below both.
   */
  protected readonly settings = this.settingsOfSelects();

  constructor() {
    const { main, optional } = this.form;
    // Fills the form once. data is read untracked, so its later changes don't run this again, and
    // a first record that arrives anew doesn't overwrite what the user has chosen.
    effect(() => {
      const first = this.first.record();
      if (!first || untracked(this.data)) return;
      const { gte, lte } = first.filters.date ?? {};
      // With only one of the two ends, the date becomes null and not half a range.
      main.patchValue({ ...first.filters, date: gte && lte ? { gte: toDateTime(gte).format(), lte: toDateTime(lte).format() } : null });
      optional.patchValue(first.filters);
      // Has to come last. The patches above fire valueChanges at once, and as long as data is
      // empty those are not answered with a second request.
      this.data.set(first);
    });
    // Another answer may be on its way: the newest filters count.
    main.valueChanges
      .pipe(
        switchMap(() => {
          // Leaves out the changes that come from filling the form.
          if (!this.data()) return EMPTY;
          this.isLoading.set(true);
          // The error is caught inside the switchMap: caught outside, the first failed request
          // would end the stream and later changes would be ignored. After a failure the former
          // data stays. An overtaken request runs its finalize before the new one sets isLoading,
          // so the flag stays true until the newest is done.
          return this.reportGenerateApi.getFilters(this.type, this.form.values).pipe(
            catchError(() => EMPTY),
            finalize(() => this.isLoading.set(false)),
          );
        }),
        takeUntilDestroyed(),
      )
      .subscribe((data) => this.data.set(data));
    // Grouping always starts with the first way the page offers, or null if it lists none.
    // Switching it off clears the type, so no stale one is left in the form.
    optional.controls.group_by.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((isOn) => optional.controls.group_by_type.setValue(isOn ? (this.page.groups?.[0] ?? null) : null));
    effect(() => {
      const control = optional.controls.group_by;
      // Enabled without an event, as the subscription above would otherwise set the type anew.
      if (!this.ungrouped()) return control.enable({ emitEvent: false });
      // Set with an event, unlike the next step, so that the subscription above clears the type as
      // well.
      control.setValue(false);
      control.disable({ emitEvent: false });
    });
    effect(() => {
      const chosen = optional.controls.group_by_type;
      // Say the rows are grouped by Category and the page lists Property first: choosing a
      // category moves the grouping to Property. The page surely has groups here, since a match in
      // groups() comes from that list.
      if (this.groups().some(({ isEmptied, key }) => isEmptied && key === chosen.value)) chosen.setValue(this.page.groups![0]!);
    });
  }

  protected explainScheduleE(): Promise<void> {
    return this.reportGenerateActionService.openScheduleEModal();
  }

  private settingsOfSelects(): Partial<Record<ReportSelect['name'], SelectSettings>> {
    // Sections given as a string are fixed parts of the page. Only those given as objects bring
    // selects.
    const selects = this.page.sections.flatMap((section) => (typeof section === 'string' ? [] : section.selects));
    // Made for all selects, also those that isShown hides now, as a later answer may bring them
    // out.
    return Object.fromEntries(selects.map(({ name }) => [name, this.reportGenerateService.getSelectSetting(name)]));
  }

  protected isShown({ isForPM, isFurther, options }: ReportSelect): boolean {
    // A further select appears only while the latest answer has options for it, so it can come and
    // go as other filters change. One for PMs needs hasOwners as well.
    return (!isForPM || this.hasOwners()) && (!isFurther || !!this.data()?.options[options]?.length);
  }
}
