/*
 * Keeps one row for each tenant of a lease, with the choice whether the lease is shared with them.
 * Rows come either from stored residents or from the chosen clients. A new choice of clients
 * rebuilds the list, but takes over the rows of those who were there before.
 */
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { LeaseResident, LeaseTenant } from '../api/lease-write';

/**
 * The id is made a number because `setClients` looks rows up with `===`; a stored "7" would never
 * match a client's 7.
 */
const residentRow = ({ name, email, user_client_id, is_shared }: LeaseResident) =>
  new FormGroup({
    name: new FormControl(name ?? null),
    email: new FormControl(email ?? null),
    user_client_id: new FormControl(Number(user_client_id), { nonNullable: true }),
    is_shared: new FormControl(!!is_shared, { nonNullable: true }),
  });

export type LeaseResidentRow = ReturnType<typeof residentRow>;

/** The tenants of a lease, and who of them shall see it. */
export class LeaseResidentsForm extends FormModel {
  override readonly formGroup = new FormGroup({ residents: new FormArray<LeaseResidentRow>([]) });

  private get residents() {
    return this.formGroup.controls.residents;
  }

  clear(): void {
    this.residents.clear();
  }

  addItem(resident: LeaseResident): void {
    this.residents.push(residentRow(resident));
  }

  removeItem(index: number): void {
    this.residents.removeAt(index);
  }

  /** Whoever stays keeps what was chosen for them. A lease is shared with everybody who can be asked. */
  setClients(clients: readonly Pick<LeaseTenant, 'id' | 'name' | 'email'>[]): void {
    // Has to be read before the rows are cleared, or every choice would be lost.
    const former = this.residents.getRawValue();
    this.clear();
    for (const { id, name, email } of clients)
      this.addItem(former.find(({ user_client_id }) => user_client_id === id) ?? { name, email, user_client_id: id, is_shared: !!email });
  }

  /**
   * Adds to the rows already there, so filling the form a second time needs `clear` first.
   */
  setFormByResident(residents: readonly LeaseResident[]): void {
    for (const resident of residents) this.addItem(resident);
  }
}
