import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ticketERating } from '../api/ticket-labels';
import { FeedbackRating } from '../api/ticket-terms';
import { TicketApi } from '../api/ticket.api';

/** Closes with the rating. */
@Component({
  selector: 'ticket-action-rating-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioTagComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Rate a ticket response</modal-title>
      <modal-body>
        <p id="rating"><b i18n>How would you rate your experience with this ticket?</b></p>
        <control-radio-group aria-labelledby="rating" formControlName="rating" name="rating">
          @for (rating of ratings; track rating) {
            <control-radio-tag [attr.data-test]="'rating-' + rating" [key]="rating">
              <i aria-hidden="true" [class]="looks[rating].icon"></i>{{ looks[rating].text }}
            </control-radio-tag>
          }
        </control-radio-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="skip-rating-button" i18n modalClose type="button">Skip</button>
        <button btn data-test="submit-rating-button" i18n type="submit">Submit</button>
      </modal-footer>
    </form>
  `,
  styles: `
    control-radio-group {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      margin-top: var(--space-4);
    }

    control-radio-tag {
      text-align: center;
    }

    i {
      display: block;
      font-size: 40px;
      line-height: 1.3;
    }
  `,
})
export class TicketActionRatingModalComponent extends ModalBase<{ id: number | string }, FeedbackRating> {
  private readonly ticketApi = inject(TicketApi);

  protected readonly ratings = [FeedbackRating.NotGood, FeedbackRating.Okay, FeedbackRating.Great];
  protected readonly looks = ticketERating;
  protected readonly form = new FormGroup({ rating: new FormControl(FeedbackRating.Great, { nonNullable: true }) });
  protected readonly save = async (): Promise<FeedbackRating> => {
    const { rating } = this.form.getRawValue();
    await this.ticketApi.setRating(this.modalRef.data.id, rating);
    return rating;
  };
}
