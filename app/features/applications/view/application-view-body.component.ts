/*
 * Shows everything an application tells, and lets its parts be edited in dialogs. Nearly all that
 * is shown is computed from the `application` input, so the view follows when the parent passes a
 * new one. Each edit method opens a dialog with the current values, stops if it yields nothing,
 * dispatches the saved part to the store and ends in `finish`, which tells the parent. Refusals,
 * hidden sections and requests depend on the host's rules and on whether a landlord or a renter is
 * looking.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, afterNextRender, computed, inject, input, output } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { UserService } from '@app/core/user/user.service';
import { nameFacts } from '@app/features/contacts/contact/shared/view/contact-facts';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { usStateI18n } from '@app/ui/forms/options/us-state.options';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { FoldedSectionComponent } from '@app/ui/patterns/view/folded-section.component';
import { keepInSight } from '@app/ui/patterns/view/keep-in-sight';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { SeeMoreComponent } from '@app/ui/services/text/see-more.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type Application, ApplicationCompletedSectionType } from '../api/application';
import { applicationAttachmentsI18n } from '../api/application-labels';
import { ApplicationCompletedSectionAdd, ApplicationProfileUpdate, ApplicationState, ApplicationUpdate } from '../api/application.state';
import { emptySection } from '../api/empty-sections';
import { applicationSectionI18n } from '../api/information-request-labels';
import { ApplicationSectionType, attachmentTypes } from '../api/information-request';
import { type RecordSection, recordsOf } from '../api/record-section';
import { SharedApplicationActionService } from '../edit/shared-application-action.service';
import { ApplicationExplanationComponent } from '../records/application-explanation.component';
import { ApplicationRecordsComponent } from '../records/application-records.component';
import { ApplicationDenyTextHelper } from '../shared/application-deny-text.helper';
import { ApplicationViewBannerRequestInfoComponent } from './application-view-banner-request-info.component';
import { ApplicationViewFeeComponent } from './application-view-fee.component';
import { ApplicationViewSections, askedIn } from './application-view.sections';

/**
 * Typed as a full record, so a new record section doesn't compile until it has an icon.
 */
const icons: Record<RecordSection, string> = {
  additional_occupants: 'ri-user-add-line',
  pets: 'ri-baidu-line',
  vehicles: 'ri-car-line',
  residences: 'ri-building-line',
  incomes: 'ri-briefcase-line',
  emergency_contacts: 'ri-contacts-book-line',
  references: 'ri-user-star-line',
};

/** All that was told, section by section. */
@Component({
  selector: 'application-view-body',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationExplanationComponent,
    ApplicationRecordsComponent,
    ApplicationViewBannerRequestInfoComponent,
    ApplicationViewFeeComponent,
    FactsComponent,
    FilesComponent,
    FoldedSectionComponent,
    LinkDirective,
    DateFormatPipe,
    NgTemplateOutlet,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    RichTextComponent,
    SeeMoreComponent,
    TooltipDirective,
  ],
  templateUrl: './application-view-body.component.html',
  styleUrl: './application-view-body.component.css',
  host: { class: 'm-panel-main-shadow' },
})
export class ApplicationViewBodyComponent {
  readonly application = input.required<Application>();
  readonly isLandlord = input.required<boolean>();
  /** The host has something new to tell. */
  readonly answered = output();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Asked once, when the component is created; `facts` uses it to decide whether the state of a
   * driver's license is named.
   */
  private readonly isFromUsa = inject(UserService).isFromUsa();
  private readonly actionService = inject(SharedApplicationActionService);
  private readonly store = storeWith(ApplicationState);

  protected readonly types = ApplicationSectionType;
  protected readonly isDesktop = inject(MediaService).isDesktop;
  /**
   * Null means that editing is allowed; otherwise it holds the text that says why not. The rule
   * decides, the helper merely words it.
   */
  protected readonly refusal = computed(() =>
    this.application().rules.update.allowed ? null : ApplicationDenyTextHelper.getEditDenyText(this.application()),
  );
  /** Under a renter's signature stands what they have answered themselves. */
  protected readonly answerRefusal = computed(
    () => this.refusal() ?? (this.application().rules.update_answers.allowed ? null : $localize`You can not edit the answers.`),
  );
  /**
   * Which sections appear is decided by `getRecords`. `empty` takes into account what the renter
   * declared not to have, and `count` is the number of entries in the section.
   */
  protected readonly records = computed(() =>
    ApplicationViewSections.getRecords(this.application()).map((section) => ({
      section,
      heading: applicationSectionI18n[section as ApplicationSectionType],
      icon: icons[section],
      empty: emptySection(section, this.application().told_nothing ?? []),
      count: recordsOf(this.application(), section).length,
    })),
  );
  /**
   * Depends on who is looking, just as `hasTerms` does, so the same application may show the
   * section to one side alone.
   */
  protected readonly hasDocuments = computed(() => ApplicationViewSections.hasDocuments(this.application(), this.isLandlord()));
  protected readonly hasTerms = computed(() => ApplicationViewSections.hasTerms(this.application(), this.isLandlord()));
  /**
   * Goes through the kinds in the order of their labels. Returning an empty array makes `flatMap`
   * drop a kind without files, so no empty group is shown.
   */
  protected readonly attachments = computed(() =>
    (Object.keys(applicationAttachmentsI18n) as (keyof typeof applicationAttachmentsI18n)[]).flatMap((type) => {
      const files = this.application()[type];
      return files.length ? { type, label: applicationAttachmentsI18n[type], files } : [];
    }),
  );
  /**
   * Counts files, not kinds: two files of one kind and three of another make 5, and no attachments
   * make 0 through the initial value.
   */
  protected readonly attachmentCount = computed(() => this.attachments().reduce((sum, { files }) => sum + files.length, 0));

  /**
   * Facts that may be missing either carry an empty value or set `isShown`. The latter is needed
   * where the text has a fixed part: the dots of a number would make the value non-empty even
   * without the number.
   */
  protected readonly facts = computed((): Fact[] => {
    const { preferred_move_in_date, profile, property } = this.application();
    // Ends up false for users not from the USA and undefined for a code without a label. Both are
    // filtered out when the license is joined: number 1234 with Texas reads “•••• 1234 | Texas”,
    // without a state “•••• 1234”.
    const state = this.isFromUsa && (usStateI18n as Partial<Record<string, string>>)[profile.driver_license_state ?? ''];
    // Passes null on without calling the formatter, so a date not given stays an empty value.
    const day = (value: string | null) => value && this.dateFormatService.format(value, 'date');
    // Renamed to the names that `nameFacts` expects.
    const { company, first: firstName, is_company: isCompany, last: lastName, middle: middleName } = profile.name;
    const name = UserNamePipe.getName(profile.name);
    return [
      ...nameFacts({ name, firstName, middleName, lastName, isCompany, company }).filter(({ value }) => value),
      { label: $localize`Date of birth`, value: day(profile.birthday), test: 'birthday' },
      {
        label: property?.country === 'CA' ? $localize`SIN` : $localize`SSN`,
        value: `•••-••-${profile.ssn}`,
        isShown: !!profile.ssn,
        test: 'ssn',
      },
      {
        label: $localize`Driver’s license`,
        value: [`•••• ${profile.driver_license_number}`, state].filter(Boolean).join(' | '),
        isShown: !!profile.driver_license_number,
        test: 'driver-license',
      },
      { label: $localize`Preferred move-in date`, value: day(preferred_move_in_date), test: 'move-in-date' },
    ];
  });

  protected readonly waiting = $localize`Information requested`;

  constructor() {
    // Both are injected here because the callback below runs later, outside the injection context,
    // where `inject` would throw.
    const [destroyRef, zone] = [inject(DestroyRef), inject(NgZone)];
    // Links of e-mails name the section about which the landlord asks.
    afterNextRender(() => {
      // Turns a hash such as `#pets` into the id `pets`. Before the first render the sections
      // aren't in the document and the lookup would find nothing.
      const section = document.getElementById(location.hash.slice(1));
      // `keepInSight` starts at once, outside Angular's zone so that its work triggers no change
      // detection, and what it returns is registered as the clean-up for when the component goes.
      // An address without a matching section skips all this.
      if (section) destroyRef.onDestroy(zone.runOutsideAngular(() => keepInSight(section)));
    });
  }

  /** For renters: the landlord knows what they have asked. */
  protected asked(section: string): string | undefined {
    // Landlords get undefined, so no banner asks them to answer their own request.
    return this.isLandlord() ? undefined : askedIn(this.application(), section);
  }

  protected async editApplicant(): Promise<void> {
    const application = this.application();
    const { customization, profile } = application;
    // The dialog receives the profile apart from the application, along with the landlord's
    // settings for the fields of this section.
    const saved = await this.actionService.openApplicantFormModal({
      application,
      renterProfile: profile,
      requiredRules: customization.general.fields,
    });
    // Nothing is dispatched or emitted after a dismissed dialog. Otherwise the application and the
    // profile are looked at separately, since either may come back without the other.
    if (!saved) return;
    if (saved.application) this.store.dispatch(new ApplicationUpdate(saved.application));
    if (saved.renterProfile) this.store.dispatch(new ApplicationProfileUpdate(saved.renterProfile));
    this.finish(ApplicationCompletedSectionType.Applicant);
  }

  /**
   * Ends without naming a section: the answers are updated in the store, but no section is marked
   * as completed.
   */
  protected async editAnswers(): Promise<void> {
    const { answers, id } = this.application();
    const saved = await this.actionService.openAnswerFormModal({ applicationID: id, collection: answers });
    if (!saved) return;
    this.store.dispatch(new ApplicationUpdate({ answers: saved }));
    this.finish();
  }

  protected async editAttachments(): Promise<void> {
    const application = this.application();
    // Gathers the files of each attachment type under its own key. `Object.fromEntries` loses the
    // exact keys, so the cast takes the type from the dialog's parameter and follows if that
    // changes.
    const collection = Object.fromEntries(attachmentTypes.map((type) => [type, application[type]])) as Parameters<
      typeof this.actionService.openAttachmentFormModal
    >[0]['collection'];
    const saved = await this.actionService.openAttachmentFormModal({
      applicationID: application.id,
      collection,
      requiredRules: application.customization.attachments.fields,
    });
    if (!saved) return;
    // The saved result is dispatched as it is, so its keys have to be fields of the application.
    this.store.dispatch(new ApplicationUpdate(saved));
    this.finish(ApplicationCompletedSectionType.Attachments);
  }

  /**
   * The dialog needs the blank documents as well as the filled ones, but just the filled ones are
   * written back. As with the answers, no section is completed.
   */
  protected async editDocuments(): Promise<void> {
    const { blank_documents, filled_documents, id } = this.application();
    const saved = await this.actionService.openDocumentToFillFormModal({ applicationID: id, blank_documents, filled_documents });
    if (!saved) return;
    this.store.dispatch(new ApplicationUpdate({ filled_documents: saved }));
    this.finish();
  }

  /**
   * Last step of each edit. The section is marked before the parent hears of it, so whoever reacts
   * to `answered` does so after the store was told.
   */
  private finish(section?: ApplicationCompletedSectionType): void {
    if (section) this.store.dispatch(new ApplicationCompletedSectionAdd(section));
    this.answered.emit();
  }
}
