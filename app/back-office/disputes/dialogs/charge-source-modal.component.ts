import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DisputeApi } from '../api/dispute.api';

interface Charged {
  userId: number;
  send: (source: number) => Promise<unknown>;
}

/** Takes money from a card or a bank of a landlord. */
@Component({
  selector: 'charge-source-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, LoadingInputComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Retry</modal-title>
      <modal-body>
        @if (sources.error()) {
          <failure-placeholder i18n-text text="The cards and banks could not be loaded" (retry)="sources.reload()" />
        } @else if (!sources.hasValue()) {
          <loading-input />
        } @else if (options().length) {
          <pickline-select
            data-test="source"
            formControlName="source_id"
            i18n-label
            label="Source you want to charge"
            name="source_id"
            validationField
            [options]="options()"
          />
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
})
export class ChargeSourceModalComponent extends ModalBase<Charged, true> {
  private readonly disputeApi = inject(DisputeApi);

  protected readonly sources = rxResource({ stream: () => this.disputeApi.getSources(this.modalRef.data.userId) });
  protected readonly options = computed(() =>
    (this.sources.hasValue() ? this.sources.value() : []).map(({ id: key, name: value }) => ({ key, value })),
  );
  protected readonly form = new FormGroup({ source_id: new FormControl<number | null>(null, Validators.required) });
  protected readonly save = () => this.modalRef.data.send(this.form.getRawValue().source_id!);
}
