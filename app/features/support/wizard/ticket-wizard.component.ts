/*
 * Guides a question from its category through help center articles to a ticket. WizardPage loads
 * the categories first and then calls begin, which builds the wizard. The category controls are
 * mirrored in signals, and these decide which steps apply and which articles are listed. The
 * chosen names also become a suggested subject. The user leaves either through stop, having found
 * an answer, or through send, which creates the ticket.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { closeNotice } from '@app/core/http/error-body';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EWizardSkipComponent } from '@app/ui/display/page-pieces/e-wizard-skip.component';
import { ControlRadioBoxComponent } from '@app/ui/forms/choices/control-radio-box.component';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { Wizard } from '@app/ui/wizard/wizard';
import { type Observable, catchError, map, of } from 'rxjs';
import type { HelpCategory } from '../api/help-center';
import { HelpCenterApi } from '../api/help-center.api';
import type { Ticket } from '../api/ticket';
import { ticketBrowser } from '../api/ticket-labels';
import { TicketRoute } from '../api/ticket-route';
import { TicketDeviceType, TicketType } from '../api/ticket-terms';
import { TicketApi } from '../api/ticket.api';
import { TicketArticleListComponent } from './ticket-article-list.component';
import { TicketWizardAttachmentComponent } from '../shared/ticket-wizard-attachment.component';
import { TicketWizardEndService } from './ticket-wizard-end.service';
import { attachmentControls, ticketDetailsForm } from '../shared/ticket.form';

/** Looks for the answer with whoever asks, before they write it down. */
@Component({
  selector: 'ticket-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ControlRadioBoxComponent,
    EWizardSkipComponent,
    FailurePlaceholderComponent,
    KsWizardStepDirective,
    LinkDirective,
    PicklineFormsModule,
    TicketArticleListComponent,
    TicketWizardAttachmentComponent,
    VellumEditorComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './ticket-wizard.component.html',
  styleUrl: './ticket-wizard.component.css',
})
export class TicketWizardComponent {
  private readonly end = inject(TicketWizardEndService);
  private readonly helpCenterApi = inject(HelpCenterApi);
  private readonly ticketApi = inject(TicketApi);
  private readonly userService = inject(UserService);

  protected readonly company = window.company.title;
  protected readonly exitLink = TicketRoute.List;
  protected readonly browsers = transMapper(ticketBrowser);
  protected readonly category = new FormControl<number | null>(null);
  protected readonly subCategory = new FormControl<number | null>(null);
  protected readonly details = ticketDetailsForm();
  /**
   * Read once from the form's starting value, so it doesn't follow a device type that is changed
   * later.
   */
  protected readonly isApp = this.details.controls.device_type.value === TicketDeviceType.Application;
  /**
   * The confirmation only has to be ticked for the group to be valid. It never reaches the
   * request, since create() picks files and video alone.
   */
  protected readonly attachments = new FormGroup({
    ...attachmentControls(),
    confirm: new FormControl(false, { nonNullable: true, validators: Validators.requiredTrue }),
  });

  /**
   * Computed signals don't notice changes of a form control, so both choices are mirrored here.
   * valueChanges doesn't emit the current value on subscribing; the initial null matches what the
   * controls start with.
   */
  private readonly categoryId = toSignal(this.category.valueChanges, { initialValue: null });
  private readonly subCategoryId = toSignal(this.subCategory.valueChanges, { initialValue: null });
  protected readonly mainCategories = computed(() => this.below(null));
  /**
   * The check matters: with no category chosen, below(null) would return the main categories as if
   * they were sub-categories.
   */
  protected readonly subCategories = computed(() => (this.categoryId() ? this.below(this.categoryId()) : []));
  /**
   * The narrower choice wins. With category 5 and sub-category 8 the articles of 8 are listed;
   * with 5 alone, those of 5.
   */
  protected readonly articlesOf = computed(() => this.subCategoryId() ?? this.categoryId());
  /** What the subject says as long as nobody has changed it. */
  private suggested = '';

  protected readonly hasFailed = signal(false);
  /**
   * The record is the flat list of categories that below() and suggest() read. Until it is there,
   * they work with an empty list.
   */
  protected readonly page = new WizardPage<readonly HelpCategory[], Ticket>({
    param: null,
    load: () => this.loadCategories(),
    begin: () => this.ask(),
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Tickets`, TicketRoute.List);
    breadcrumbService.addLinkCrumb($localize`Add ticket`);
    // A sub-category belongs to its parent, so another category clears it. setValue emits even if
    // the value was null before, so this also triggers the next subscription: suggest() runs after
    // either choice, and by then both controls are up to date.
    this.category.valueChanges.subscribe(() => this.subCategory.setValue(null));
    this.subCategory.valueChanges.subscribe(() => this.suggest());
  }

  /** A team asks what landlords ask. */
  private get portal(): UserRole {
    // The role is asserted to be set, so a user needs one by the time the categories are loaded.
    return this.userService.isLandlordStack() ? UserRole.Landlord : this.userService.user().role!;
  }

  /**
   * Moves on without a choice. Skipping the category makes the conditions of the sub-category and
   * article steps false, so both drop out; skipping only the sub-category keeps the articles of
   * the main category.
   */
  protected skip(control: FormControl<number | null>): void {
    // Cleared before submit(), because the conditions of the following steps depend on this value.
    control.setValue(null);
    // The wizard exists only after begin has run, so skip() and stop() may be called only from
    // within its steps.
    const wizard = this.page.wizard()!;
    wizard.reset(wizard.current());
    wizard.submit();
  }

  /**
   * Ends the wizard without a ticket. The log request isn't awaited, and its failure is swallowed,
   * so it can neither delay the way out nor end as an unhandled rejection.
   */
  protected async stop(): Promise<void> {
    // Counted for those who write the articles: nobody has to wait for it.
    this.ticketApi.sendLog().catch(() => undefined);
    // Set before the page is left, so whatever reads the flag on the way out already finds a
    // completed wizard.
    this.page.wizard()!.isCompleted.set(true);
    this.end.foundArticle();
  }

  /** Whoever needs help can write to us without them, too. */
  private loadCategories(): Observable<readonly HelpCategory[]> {
    // Cleared at the start of each load, so a retry doesn't keep the failure of the attempt
    // before.
    this.hasFailed.set(false);
    return this.helpCenterApi.getCategories({ portal: this.portal }).pipe(
      map(({ list }) => list),
      catchError((error: unknown) => {
        closeNotice(error);
        this.hasFailed.set(true);
        // The error becomes an empty list, so the load still ends with a value. No sub-categories
        // or articles follow from it, which leaves the steps for the details and attachments open.
        return of([]);
      }),
    );
  }

  /**
   * Gives the direct children of a category, or the top level for null. The comparison is strict,
   * so a top-level category must carry null as its parent.
   */
  private below(parent: number | null): HelpCategory[] {
    return (this.page.record() ?? []).filter(({ parent_category_id }) => parent_category_id === parent);
  }

  /**
   * Keeps the subject in line with the chosen categories as long as it is still the last
   * suggestion. With "Billing" and then "Invoices" chosen, an empty subject turns into "Billing"
   * and then "Billing / Invoices".
   */
  private suggest(): void {
    const { subject } = this.details.controls;
    // A subject the user has typed differs from the last suggestion and stays as it is, whatever
    // is chosen afterwards.
    if (subject.value !== this.suggested) return;
    // A null or unknown id finds no name and yields an empty array, which flatMap drops. So no
    // stray separator appears, and without any choice the suggestion is an empty string again.
    const named = [this.category.value, this.subCategory.value].flatMap(
      (id) => this.page.record()?.find((each) => each.id === id)?.name ?? [],
    );
    // Remembered before it is set, as the next call compares the subject with exactly this text.
    this.suggested = named.join(' / ');
    subject.setValue(this.suggested);
  }

  /**
   * Builds the steps around the controls of this component, so the wizard and the template work on
   * the same values. The conditions are functions and are evaluated later, against the choices of
   * that moment.
   */
  private ask(): Wizard<Ticket> {
    const [question, articles, ticket] = ['question', 'articles', 'ticket'];
    return new Wizard<Ticket>({
      categories: { [question]: $localize`Your question`, [articles]: $localize`Help Center`, [ticket]: $localize`Your ticket` },
      steps: [
        {
          id: 'category',
          category: question,
          title: $localize`What is your question about?`,
          description: $localize`Start selecting the category to define the issue`,
          control: this.category,
          isChoice: true,
        },
        {
          id: 'sub_category',
          category: question,
          title: $localize`Please specify your selection`,
          description: $localize`Select the sub-category of the issue below`,
          control: this.subCategory,
          isChoice: true,
          // Left out when the chosen category has no children, and also when none is chosen.
          when: () => this.subCategories().length > 0,
        },
        {
          id: 'help_center',
          category: articles,
          title: $localize`We found some Help Center articles for you!`,
          description: $localize`Look through the articles to find the answer on your own`,
          nextText: $localize`Continue to create a ticket`,
          // Without a category there is nothing to list: articlesOf would be null, and the article
          // list would stay idle.
          when: () => !!this.categoryId(),
        },
        { id: 'details', category: ticket, title: $localize`Describe your question`, control: this.details },
        { id: 'attachments', category: ticket, title: $localize`Can you show it?`, control: this.attachments },
      ],
      finishText: $localize`Submit a ticket`,
      storageKey: 'ticket',
      send: () => this.create(),
      sent: ({ id }) => this.end.submitted(id),
    });
  }

  private create(): Promise<Ticket> {
    const { files, video } = this.attachments.getRawValue();
    // The sub-category goes before its parent: 5 and 8 send 8, 5 alone sends 5. If both are null,
    // the spread below adds no category_id at all.
    const category_id = this.subCategory.value ?? this.category.value;
    // details.value leaves out disabled controls, unlike the getRawValue used for the attachments.
    return this.ticketApi.create({
      ...this.details.value,
      type: TicketType.Problem,
      files,
      ...(video && { video }),
      ...(category_id && { category_id }),
    });
  }
}
