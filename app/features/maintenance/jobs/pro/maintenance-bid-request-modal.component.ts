/*
 * Collects a service pro's offer for a job: total or hourly price, amount and an optional text,
 * beside a due date that is only displayed. The opener passes in the id and date of the bid. The
 * form directive gets onSubmit as its send function, and the modal closes with true on its sent
 * event. The chosen price type also feeds a signal, so that the label of the amount follows it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { Currency } from '@app/ui/services/currency/currency.options';
import { MaintenanceBidPriceType } from '../../api/maintenance-terms';
import { BID_TEXT_LIMIT, type MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidRequestApi } from '../api/maintenance-bid-request.api';

/** For how much a service pro would do the job. Closes with true once the landlord has the offer. */
@Component({
  selector: 'maintenance-bid-request-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="onSubmit" (sent)="modalRef.close(true)">
      <modal-title i18n>Request job</modal-title>
      <modal-body>
        <div class="grid-form">
          <p data-test="bidding-request-job-description" i18n>
            Suggest a price for which you would like to resolve this task. We'll notify landlord about your request.
          </p>
          <control-radio-group formControlName="price_type" i18n-aria-label aria-label="Price" name="price_type">
            @for (option of priceTypes; track option.key) {
              <control-radio-point [attr.data-test]="option.value" [key]="option.key">{{ option.value }}</control-radio-point>
            }
          </control-radio-group>
          <pickline-amount
            class="g-col-md-12"
            data-test="amount"
            formControlName="amount"
            placeholder="$0.00"
            validationField
            [currency]="currency"
            [label]="amountLabel()"
          />
          <pickline-date-picker
            class="g-col-md-12"
            data-test="request-due-date"
            formControlName="date"
            i18n-label
            label="Request due date"
          />
          <pickline-textarea
            data-test="text"
            formControlName="text"
            i18n-label
            i18n-placeholder
            label="What does the price include?"
            placeholder="Parts, the way there, …"
            validationField
          />
          <p i18n>We'll notify you via email if landlord accept your offer.</p>
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="submit" i18n type="submit">Request job</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceBidRequestModalComponent extends ModalBase<Pick<MaintenanceBid, 'id' | 'date'>, true> {
  private readonly bidRequestApi = inject(MaintenanceBidRequestApi);

  /**
   * Fixed for every offer: the amount field is given this currency whatever the bid says.
   */
  protected readonly currency = Currency.USA;
  /**
   * The key goes into the form and on to the API. The translated value is the visible label and
   * also the data-test attribute, so that attribute changes with the language.
   */
  protected readonly priceTypes = [
    { key: MaintenanceBidPriceType.Total, value: $localize`Total` },
    { key: MaintenanceBidPriceType.PerHour, value: $localize`Per hour` },
  ];
  /**
   * The amount needs both validators, since min lets an empty value pass: null fails on required,
   * 0.5 fails on min, and 1 is accepted. The date is disabled, so it can't be edited and takes no
   * part in validation; it comes from the opener through modalRef, which the base class must have
   * set by the time this field is initialised.
   */
  protected readonly form = new FormGroup({
    price_type: new FormControl(MaintenanceBidPriceType.Total, { nonNullable: true }),
    amount: new FormControl<number | null>(null, [Validators.required, Validators.min(1)]),
    text: new FormControl('', { nonNullable: true, validators: Validators.maxLength(BID_TEXT_LIMIT) }),
    date: new FormControl({ value: this.modalRef.data.date, disabled: true }),
  });
  /**
   * valueChanges emits nothing until the first change, so the initial value is given here. It has
   * to match the default of the price_type control, or the label would start out wrong.
   */
  private readonly priceType = toSignal(this.form.controls.price_type.valueChanges, { initialValue: MaintenanceBidPriceType.Total });
  protected readonly amountLabel = computed(() =>
    this.priceType() === MaintenanceBidPriceType.PerHour ? $localize`Amount, per/hour` : $localize`Amount, total`,
  );

  /**
   * An arrow function, because the template hands it over as a value and it must keep its this.
   * The result of create is returned so that the form can follow the sending.
   */
  protected readonly onSubmit = () => {
    // The date is left out, as it isn't part of the offer. An empty text is sent as null, and the
    // id is turned into a number, so '15' becomes 15. The assertion on amount holds only if the
    // form is valid when this runs.
    const { amount, price_type, text } = this.form.getRawValue();
    return this.bidRequestApi.create({ amount: amount!, price_type, text: text || null, bid_id: Number(this.modalRef.data.id) });
  };
}
