/*
 * Lets the landlord pick which tenants must have renters insurance. The tenants of the lease fill
 * both the options and the initial choice, so everybody is selected at first. Submitting resolves
 * with the full list of tenants, each marked as chosen or not, and the modal closes with that
 * list.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { SelectPopup, SelectSettings } from '@app/ui/forms/select/select-settings';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Lease, LeaseRoommate } from '../../api/lease';

/** Chooses the tenants who have to be insured, and closes with all of them. */
@Component({
  selector: 'lease-insurance-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="choose" (sent)="modalRef.close($event)">
      <modal-title i18n>Renters Insurance</modal-title>
      <modal-body>
        <h3 i18n>Tenants</h3>
        <p i18n>Select tenants from whom you would like to require renters insurance:</p>
        <pickline-select
          data-test="required-section"
          formControlName="ids"
          i18n-label
          label="Tenants"
          select="multiple"
          validationField
          [options]="options"
          [settings]="settings"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="request-insurance" i18n type="submit">Request insurance</button>
      </modal-footer>
    </form>
  `,
  styles: `
    h3 {
      font-size: var(--text-lg);
    }

    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class LeaseInsuranceAddModalComponent extends ModalBase<Lease, LeaseRoommate[]> {
  /**
   * The fields below are computed from this one as the component is created, so it has to stay
   * above them.
   */
  private readonly roommates = this.modalRef.data.roommates;
  /**
   * Serves twice: as the initial value of the form and as the choice behind "Select all".
   */
  private readonly all = this.roommates.map(({ id }) => id);
  /**
   * Unset until the select has opened once.
   */
  private list?: SelectPopup;
  protected readonly options = this.roommates.map(({ id, contact }) => ({ key: id, value: contact.name }));
  protected readonly settings: SelectSettings = {
    // Keeps hold of the popup, because the button handlers below have to reach it.
    onOpen: (_event, list) => (this.list = list),
    responsive: {
      xsmall: {
        buttons: [
          { text: $localize`Select all`, handler: () => this.chooseAndClose(this.all) },
          { text: $localize`Cancel`, handler: () => this.chooseAndClose([]) },
        ],
      },
    },
  };
  /**
   * The required rule treats an empty array as missing, so at least one tenant must stay selected.
   */
  protected readonly form = new FormGroup({ ids: new FormControl(this.all, { nonNullable: true, validators: Validators.required }) });
  /**
   * An arrow function, because the template hands it over as a value and it still needs its own
   * "this".
   */
  protected readonly choose = async (): Promise<LeaseRoommate[]> => {
    const { ids } = this.form.getRawValue();
    // Tenants left out are returned too, with the flag set to false. With a and b on the lease and
    // a chosen, a gets true and b gets false. The copies leave the lease's own tenants untouched.
    return this.roommates.map((roommate) => ({ ...roommate, is_insurance_required: ids.includes(roommate.id) }));
  };

  private chooseAndClose(ids: string[]): void {
    // Hands the ids to the open popup rather than to the form control, and does so before closing
    // it. Without a popup both calls do nothing.
    this.list?.setTempVal(ids);
    this.list?.close();
  }
}
