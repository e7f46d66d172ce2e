/*
 * Assigns a key to a place that is fixed beforehand, a property or one of its units. The dialog's
 * data carries the place and the number of keys there: the number goes to the key select, which
 * needs it to decide whether a new key may be added, and the place goes into the request. The key
 * that comes back closes the dialog; following the link to the keys page closes it without one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { type PropertyKey, PropertyKeyAssignmentStatus } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { PropertyFormLimits } from '../../api/property-form-limits';
import { PropertyKeyRoute } from '../../api/property-route';
import { PropertyKeySelectComponent } from './property-key-select.component';

/**
 * Names a property and perhaps a unit by their ids, which are strings here.
 */
export interface KeyPlace {
  propertyId: string;
  /** None for a key of the house itself. */
  unitId?: string;
}

/**
 * The count has to come from whoever opens the dialog, which doesn't ask the host for it.
 */
export interface KeyPlaceNow extends KeyPlace {
  /** How many keys hang there. */
  assigned: number;
}

@Component({
  selector: 'unit-assign-key-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyKeySelectComponent, LinkTextDirective, ModalModule, PicklineFormsModule, RouterLinkDirective],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Assign a key</modal-title>
      <modal-body>
        <p i18n>You can add, store and track the information about the unit keys. You can add up to {{ most }} keys.</p>
        <p i18n>You can create and manage all keys at <a link-text [routerLink]="keysLink" (click)="modalRef.close()">Keys</a> page.</p>
        <property-key-select
          formControlName="id"
          i18n-label
          label="Key #"
          validationField
          [assigned]="modalRef.data.assigned"
          [filter]="free"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="create-item" i18n type="submit">Assign a key</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-3);
    }
  `,
})
export class UnitAssignKeyModalComponent extends ModalBase<KeyPlaceNow, PropertyKey> {
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  protected readonly most = PropertyFormLimits.keys;
  protected readonly keysLink = PropertyKeyRoute.List;
  /**
   * Limits the select to unassigned keys. Its offer of a new key depends on this as well, since it
   * takes the number of options for the number of free keys.
   */
  protected readonly free = { assignment_status: PropertyKeyAssignmentStatus.Unassigned };
  /**
   * Holds the key's id alone, as the place is not for the user to change here.
   */
  protected readonly form = new FormGroup({ id: new FormControl<string | null>(null, Validators.required) });
  /** The dialog itself says why the host refuses. */
  protected readonly save = () => {
    // The place is given and the key is chosen, the reverse of PropertyKeyAssignModalComponent.
    const { propertyId, unitId } = this.modalRef.data;
    // `{ propertyId: '102' }` becomes `{ property: { id: '102' }, unit: null }`. The null says
    // outright that the key belongs to no unit.
    const place = { property: { id: propertyId }, unit: unitId ? { id: unitId } : null };
    // The assertion on the id relies on the required validator, so this must run on a valid form
    // only.
    return this.propertyKeyApi.update(this.form.value.id!, place, inBackground());
  };
}
