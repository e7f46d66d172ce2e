/*
 * Collects an idea in two steps, a description and its attachments, and sends it as a ticket. The
 * two form groups hold what was entered; the wizard gets them as the controls of its steps, while
 * the template binds the same groups to the inputs. On finish, send builds the request from both
 * groups, and sent passes the id of the new ticket to the service that leaves the page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { Wizard } from '@app/ui/wizard/wizard';
import type { Ticket } from '../api/ticket';
import { TicketRoute } from '../api/ticket-route';
import { TicketType } from '../api/ticket-terms';
import { TicketApi } from '../api/ticket.api';
import { TicketWizardAttachmentComponent } from '../shared/ticket-wizard-attachment.component';
import { TicketWizardEndService } from './ticket-wizard-end.service';
import { attachmentControls, descriptionControls } from '../shared/ticket.form';

/** What somebody misses. */
@Component({
  selector: 'ticket-wizard-idea',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    KsWizardStepDirective,
    PicklineFormsModule,
    TicketWizardAttachmentComponent,
    VellumEditorComponent,
    WizardLayoutComponent,
  ],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="wizard">
      <ng-template ksWizardStep="description">
        <explanation-message i18n>
          In order to prevent confusion and to speed up our support manager's response time, please submit separate tickets for each topic.
        </explanation-message>
        <div class="grid-form" [formGroup]="description">
          <pickline-input data-test="idea-title" formControlName="subject" i18n-label label="Title" name="subject" validationField />
          <vellum-editor formControlName="message" i18n-label label="Details" name="message" type="light" validationField />
        </div>
      </ng-template>
      <ng-template ksWizardStep="attachments"><ticket-wizard-attachment [form]="attachments" /></ng-template>
    </ks-wizard-layout>
  `,
  styles: `
    explanation-message {
      margin-bottom: var(--space-4);
    }
  `,
})
export class TicketWizardIdeaComponent {
  private readonly end = inject(TicketWizardEndService);
  private readonly ticketApi = inject(TicketApi);

  protected readonly exitLink = TicketRoute.List;
  /**
   * Both groups have to be declared above the wizard, whose initializer reads them: class fields
   * are set from top to bottom.
   */
  protected readonly description = new FormGroup(descriptionControls());
  protected readonly attachments = new FormGroup(attachmentControls());

  /**
   * The step ids must equal the ksWizardStep names in the template, and each step's category must
   * be a key of categories. The storage key differs from the 'ticket' of the question wizard,
   * which keeps the two apart.
   */
  protected readonly wizard = new Wizard<Ticket>({
    categories: { description: $localize`Your idea`, attachments: $localize`Attachments` },
    steps: [
      {
        id: 'description',
        category: 'description',
        title: $localize`Share your idea with us!`,
        description: $localize`Describe your idea`,
        control: this.description,
      },
      {
        id: 'attachments',
        category: 'attachments',
        title: $localize`Attachments`,
        description: $localize`Please add photo or video that will help us better understand your idea`,
        control: this.attachments,
      },
    ],
    finishText: $localize`Submit a ticket`,
    storageKey: 'idea',
    // Reads the groups only when it is called, so it sends what they hold at that moment and not
    // what they held when the wizard was built.
    send: () => {
      const { files, video } = this.attachments.getRawValue();
      // The type comes after the spread, so no control of that name could replace it. Spreading a
      // falsy video adds nothing: without a video the body has no video key at all, while files is
      // sent even if the list is empty.
      return this.ticketApi.create({ ...this.description.getRawValue(), type: TicketType.Idea, files, ...(video && { video }) });
    },
    // Only the id of the created ticket is needed: it leads to that ticket's page, where the
    // closing modal follows.
    sent: ({ id }) => this.end.submitted(id),
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Tickets`, TicketRoute.List);
    // Without a link, as this is the current page; the list above it can be reached through the
    // first crumb.
    breadcrumbService.addLinkCrumb($localize`Share an idea`);
  }
}
