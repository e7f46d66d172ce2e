/*
 * Loads the recipients of the chosen type and year and lists them as cards. The answer does not go
 * straight to the template: the effect writes it to the form's `list`, and the template reads the
 * form. So edits and omissions, which the cards report and the form takes in, show up in the same
 * place as the loaded data.
 */
import { ChangeDetectionStrategy, Component, effect, inject, input, untracked } from '@angular/core';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { TaxFormApi } from '../api/tax-form.api';
import { TaxFormState } from '../tax-form.state';
import { TaxFormRecipientCardComponent } from './tax-form-recipient-card.component';
import type { TaxFormRecipientsForm } from './tax-form-recipients.form';

/** Read anew whenever somebody comes here: a colleague may have completed a contact meanwhile. */
@Component({
  selector: 'tax-form-recipients-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RecordFailureComponent,
    TaxFormRecipientCardComponent,
  ],
  template: `
    @if (value().list; as recipients) {
      @for (recipient of recipients; track recipient.id) {
        <tax-form-recipient-card
          [isLeftOut]="value().leftOut.includes(recipient.id)"
          [recipient]="recipient"
          (recipientChange)="form().replace($event)"
          (toggled)="form().toggle(recipient.id)"
        />
      } @empty {
        <placeholder icon="ri-user-search-line">
          <placeholder-title i18n>Nobody needs a form</placeholder-title>
          <placeholder-description i18n
            >No payments were recorded in that year. Choose another year, or another type.</placeholder-description
          >
        </placeholder>
      }
    } @else if (page.hasFailed()) {
      <record-failure [page]="page" />
    } @else {
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    .skeleton-animation {
      height: 160px;
      border-radius: var(--radius);
    }
  `,
})
export class TaxFormRecipientsStepComponent {
  readonly form = input.required<TaxFormRecipientsForm>();

  private readonly state = inject(TaxFormState);
  private readonly taxFormApi = inject(TaxFormApi);
  /**
   * The template asks for the list first, so one that the form already holds stays visible while a
   * new one loads, or if that fails. An empty list counts as loaded and shows the placeholder.
   */
  protected readonly value = controlValueSignal(() => this.form());
  /**
   * Form data has to be set before this step is shown, as the `!` does not check it. It is read
   * when the loading starts, not when the field is made.
   */
  protected readonly page = new RecordPage({ param: null, load: () => this.taxFormApi.getRecipients(this.state.formData()!) });

  constructor() {
    // An effect, because the required `form` input has no value yet when the constructor runs.
    effect(() => {
      const answer = this.page.record();
      // `untracked` leaves the loaded record as the one thing that triggers this. Otherwise a
      // signal read while the form is written could run it again and put the old answer over later
      // edits.
      if (answer) untracked(() => this.form().controls.list.setValue(answer.recipients));
    });
  }
}
