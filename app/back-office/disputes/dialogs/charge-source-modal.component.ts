/*
 * Asks staff which card or bank of a landlord to charge, and hands the choice to whoever opened
 * the dialog. The opener passes the figures and a send function; the sources are loaded here by
 * user id, narrowed to those that can be charged, and offered as options. Submitting goes through
 * save, which calls send with the chosen source, and once that is sent the dialog closes with
 * true. While there are no options the confirm button stays disabled.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { difference } from '@app/core/model/money';
import { type CustomerSource, isSourceCard } from '@app/features/payments/api/customer-source';
import { StripeConnectSourceService } from '@app/features/payments/api/stripe-connect-source.service';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DisputeApi } from '../api/dispute.api';

/** Of a landlord, and why. */
interface Charged {
  /**
   * Whose sources are offered. It must belong to the landlord named below, as the dialog shows
   * only the name.
   */
  userId: number;
  landlord: string;
  /**
   * Only shown: send receives the source and no amount, so changing this figure does not change
   * what is charged.
   */
  amount: number;
  currency: string;
  /** All that was paid, where a part of it is back. */
  disputed?: number;
  payer?: string;
  /**
   * Decides which request is made, so the same dialog can serve a first charge and a retry. It
   * gets the id of the source.
   */
  send: (source: number) => Promise<unknown>;
}

/** A bank gives nothing before its owner has proven that it is theirs. */
const canBeCharged = (source: CustomerSource): boolean => isSourceCard(source) || StripeConnectSourceService.isBankVerified(source);

/** Takes money from a card or a bank of a landlord. */
@Component({
  selector: 'charge-source-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, FailurePlaceholderComponent, LoadingInputComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Retry</modal-title>
      <modal-body>
        <p>
          <b>{{ charged.landlord }}</b>
          @if (charged.payer; as payer) {
            <small i18n>Disputed by {{ payer }}</small>
          }
        </p>
        <dl>
          @if (charged.disputed; as disputed) {
            <div>
              <dt i18n>Disputed</dt>
              <dd>{{ disputed | currencyFormat: charged.currency }}</dd>
            </div>
            @if (returned) {
              <div data-test="returned">
                <dt i18n>Kept or back already</dt>
                <dd>−{{ returned | currencyFormat: charged.currency }}</dd>
              </div>
            }
          }
          <div class="total" data-test="total">
            <dt i18n>To be charged</dt>
            <dd>{{ charged.amount | currencyFormat: charged.currency }}</dd>
          </div>
        </dl>
        @if (sources.error()) {
          <failure-placeholder i18n-text text="The cards and banks could not be loaded" (retry)="sources.reload()" />
        } @else if (!sources.hasValue()) {
          <loading-input />
        } @else if (options().length) {
          <!-- eslint-disable no-restricted-syntax -- it says what is about to happen to it -->
          <pickline-select
            data-test="source"
            formControlName="source_id"
            i18n-label
            i18n-placeholder
            label="Source"
            name="source"
            placeholder="Select the source you want to charge"
            validationField
            [options]="options()"
          />
          <!-- eslint-enable no-restricted-syntax -->
        } @else {
          <p data-test="no-sources" i18n>This landlord has no card, and no verified bank account, that could be charged.</p>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!options().length">Charge</button>
      </modal-footer>
    </form>
  `,
  styles: `
    small {
      display: block;
      color: var(--muted);
    }

    dl {
      margin: var(--space-4) 0;
    }

    div {
      display: flex;
      justify-content: space-between;
      padding: var(--space-1) 0;
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-variant-numeric: tabular-nums;
    }

    .total {
      margin-top: var(--space-1);
      padding-top: var(--space-2);
      border-top: 1px solid var(--line);
      align-items: baseline;
    }

    .total dt {
      color: var(--ink);
      font-weight: 620;
    }

    .total dd {
      font-size: 22px;
      font-weight: 680;
    }
  `,
})
export class ChargeSourceModalComponent extends ModalBase<Charged, true> {
  private readonly disputeApi = inject(DisputeApi);
  private readonly sourceService = inject(StripeConnectSourceService);

  /**
   * Must stand above returned, which reads it during initialisation.
   */
  protected readonly charged = this.modalRef.data;
  /**
   * Disputed 500 and amount 300 give 200. Without disputed the amount is taken from itself, which
   * gives 0, and no row is drawn for it.
   */
  protected readonly returned = difference(this.charged.disputed ?? this.charged.amount, this.charged.amount);
  /**
   * Has no params, so it loads once on creation and again only by reload, which the failure
   * placeholder calls.
   */
  protected readonly sources = rxResource({ stream: () => this.disputeApi.getSources(this.modalRef.data.userId) });
  /**
   * Empty while loading, after a failure, and when no source can be charged. The template tells
   * these apart by asking for the error first, then for a value, then for the length.
   */
  protected readonly options = computed(() =>
    this.sources.hasValue() ? this.sourceService.transformSourceToOptions(this.sources.value().filter(canBeCharged)) : [],
  );
  /**
   * Starts with nothing chosen, so the form is invalid until staff pick a source themselves, even
   * if there is just one.
   */
  protected readonly form = new FormGroup({ source_id: new FormControl<number | null>(null, Validators.required) });
  /**
   * An arrow function, because the template passes it on as a value and this must survive that.
   * The ! relies on the form being valid: before a choice the value is null.
   */
  protected readonly save = () => this.modalRef.data.send(this.form.getRawValue().source_id!);
}
