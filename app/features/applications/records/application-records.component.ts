/*
 * Draws the records of one section from the application in the store, together with what is
 * missing and what may be done. Everything shown is computed from the section, the application and
 * its validation, so a saved or deleted record reaches the view through the store alone. Adding,
 * editing and deleting are left to the action service of the section, and co-applicants have a
 * service of their own.
 */
import { ChangeDetectionStrategy, Component, Injector, computed, inject, input } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import type { Applicant } from '../api/application';
import { ApplicationState } from '../api/application.state';
import { isCoApplicant } from '../api/co-applicant';
import { minimumOf } from '../api/customization';
import { ApplicationLimitConfig, type RecordOf, type RecordSection, recordsOf, sectionKeys } from '../api/record-section';
import { ApplicationDenyTextHelper } from '../shared/application-deny-text.helper';
import { ApplicationCoApplicantActionService } from './application-co-applicant-action.service';
import { ApplicationRecordCardComponent } from './application-record-card.component';
import { recordActionServices } from './record-action.services';
import { recordTexts } from './record-texts';

/** The records of one section of the application in the store: `<application-records section="pets" />`. */
@Component({
  selector: 'application-records',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationRecordCardComponent, ExplanationBannerModule, LinkDirective, TooltipDirective],
  templateUrl: './application-records.component.html',
  styleUrl: './application-records.component.css',
})
export class ApplicationRecordsComponent {
  readonly section = input.required<RecordSection>();
  /** Says what is missing: whoever only reads it needn't know. */
  readonly hasDemands = input(true);
  /** Each with all it holds, instead of a line that opens. */
  readonly isWhole = input(false);

  private readonly coApplicantActionService = inject(ApplicationCoApplicantActionService);
  private readonly injector = inject(Injector);
  /**
   * Looked up through the injector because the section is an input and isn't known while the class
   * is set up. A change of section gives another service.
   */
  private readonly recordActionService = computed(() => this.injector.get(recordActionServices[this.section()]));
  private readonly store = storeWith(ApplicationState);
  private readonly application = this.store.selectSignal(ApplicationState.application);
  private readonly validation = this.store.selectSignal(ApplicationState.validation);

  protected readonly texts = computed(() => recordTexts[this.section()]);
  /**
   * An empty object stands for no validation yet, so hasErrors is false then.
   */
  protected readonly errors = computed(() => this.validation()?.[this.section()] ?? {});
  protected readonly hasErrors = computed(() => Object.keys(this.errors()).length > 0);
  /**
   * Empty until the application has arrived, which keeps the groups and counts below free of
   * checks for it.
   */
  protected readonly records = computed(() => {
    const application = this.application();
    return application ? recordsOf(application, this.section()) : [];
  });
  /** Whoever applies as well comes before those who just live there. */
  protected readonly groups = computed((): { title?: string; records: readonly RecordOf[] }[] => {
    const records = this.records();
    if (this.section() !== 'additional_occupants') return [{ records }];
    const applying = records.filter((record) => isCoApplicant(record as Applicant));
    return [
      { title: $localize`Co-applicants`, records: applying },
      { title: $localize`Dependants`, records: records.filter((record) => !applying.includes(record)) },
    ].filter(({ records: shown }) => shown.length);
  });
  protected readonly currency = computed(() => this.application()?.property?.currency);
  protected readonly minimum = computed(() => minimumOf(this.application()?.customization, sectionKeys[this.section()].template));
  /** Whoever was added to an application sees the others, and takes nobody out. */
  protected readonly isOpen = computed(() => this.section() !== 'additional_occupants' || !this.application()?.root_id);
  protected readonly minimumText = computed(() => {
    const minimum = this.minimum();
    return minimum === 1
      ? $localize`A minimum of 1 record is required for this application.`
      : $localize`A minimum of ${minimum} records is required for this application.`;
  });
  /**
   * Compares with at least and not with equal, so a section that already holds more than the limit
   * is full as well.
   */
  protected readonly isFull = computed(() => this.records().length >= ApplicationLimitConfig.SECTION[this.section()]);
  /**
   * Null means that changes are allowed, or that there is no application yet. One that was loaded
   * without its rules counts as refused, since the missing value is falsy.
   */
  protected readonly refusal = computed(() => {
    const application = this.application();
    return application && !application.rules?.update.allowed ? ApplicationDenyTextHelper.getEditDenyText(application) : null;
  });
  /**
   * A record can go while more than the minimum are there. With a minimum of 2, three records
   * leave room for one deletion; with two or one, deletion is refused. A general refusal comes
   * before this reason, and a minimum of 0 never blocks.
   */
  private readonly deleteRefusal = computed(() => {
    const minimum = this.minimum();
    const isNeeded = minimum > 0 && this.records().length <= minimum;
    return this.refusal() ?? (isNeeded ? $localize`This landlord requires ${minimum} records in this section.` : null);
  });

  /**
   * The result isn't needed: a new record shows up through the store.
   */
  protected add(): void {
    void this.recordActionService().add();
  }

  /**
   * Co-applicants are asked about first, before isOpen, so they keep a menu on a linked
   * application too; their own rules decide what it offers. For dependants there the list is
   * empty.
   */
  protected actionsOf(record: RecordOf): Action[] {
    if (this.section() === 'additional_occupants' && isCoApplicant(record as Applicant)) {
      return this.coApplicantActionService.actionsOf(record as Applicant);
    }
    if (!this.isOpen()) return [];
    // The two entries take different refusals: a record that is needed for the minimum can still
    // be edited.
    return [
      editAction({ refusal: this.refusal(), run: () => this.recordActionService().edit(record) }),
      // The page around them stays.
      deleteAction({ refusal: this.deleteRefusal(), run: async () => void (await this.recordActionService().delete(record)) }),
    ];
  }
}
