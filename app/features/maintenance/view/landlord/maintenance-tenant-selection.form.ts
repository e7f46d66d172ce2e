/*
 * Form model for choosing tenants and deciding for each whether a request is shared with them. The
 * ids control is the source of truth: whenever it changes, the list of rows is rebuilt from it,
 * keeping existing rows and creating new ones from the candidates. So the choice is to be changed
 * through `ids`, not through `list`.
 */
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';

export type Candidate = Pick<UserClientItem, 'id' | 'name' | 'email' | 'status'>;

/** A chosen tenant. Only who can be written to can have the request too. */
export class MaintenanceTenantShareForm extends FormGroup<{ shared: FormControl<boolean>; email: FormControl<string> }> {
  constructor(readonly tenant: Candidate) {
    // Connected takes both an address and an accepted status. Such a tenant starts shared and the
    // switch is locked, one with only an address starts shared but can be switched off, and one
    // without an address starts unshared.
    const isConnected = !!tenant.email && tenant.status === ContactStatus.Accepted;
    super({
      // Whoever is connected has it at once.
      shared: new FormControl({ value: !!tenant.email, disabled: isConnected }, { nonNullable: true }),
      email: new FormControl({ value: '', disabled: true }, { nonNullable: true, validators: [Validators.required, Validators.email] }),
    });
    const { email, shared } = this.controls;
    // The address is asked for only while sharing is on and the tenant has none. Disabled controls
    // are left out of validation, so the required rule on the empty field does not block a row
    // that is not shared.
    shared.valueChanges.subscribe((isShared) => (isShared && !tenant.email ? email.enable() : email.disable()));
  }

  get id(): number {
    return Number(this.tenant.id);
  }
}

/** Whom the landlord adds to a request, and with whom it is shared. */
export class MaintenanceTenantSelectionForm extends FormGroup<{
  ids: FormControl<number[]>;
  list: FormArray<MaintenanceTenantShareForm>;
}> {
  constructor(candidates: readonly Candidate[], limit: number) {
    // `required` also rejects an empty array, so at least one tenant has to be picked, and
    // `maxLength` counts the entries of the array.
    super({
      ids: new FormControl<number[]>([], { nonNullable: true, validators: [Validators.required, Validators.maxLength(limit)] }),
      list: new FormArray<MaintenanceTenantShareForm>([]),
    });
    const { ids, list } = this.controls;
    ids.valueChanges.subscribe((chosen) => {
      // What was switched for the others stays.
      const kept = list.controls.filter(({ id }) => chosen?.includes(id));
      // With rows 3 and 5 and a new choice of 5 and 7, row 5 is kept with its input, 7 gets a
      // fresh row and 3 is dropped. Ids are compared as numbers, because those of candidates may
      // be text.
      const added = candidates.filter(({ id }) => chosen?.includes(Number(id)) && !kept.some((row) => row.id === Number(id)));
      // The steps in between are silent, so listeners never see a half-filled list. The one
      // `updateValueAndValidity` at the end announces the finished state.
      list.clear({ emitEvent: false });
      for (const row of [...kept, ...added.map((tenant) => new MaintenanceTenantShareForm(tenant))]) list.push(row, { emitEvent: false });
      list.updateValueAndValidity();
    });
  }

  /**
   * Changes `ids` only, and the subscription above then drops the row. `filter` makes a new array,
   * so the former value is not altered in place.
   */
  removeItem(id: number): void {
    const { ids } = this.controls;
    ids.setValue(ids.value.filter((each) => each !== id));
  }
}
