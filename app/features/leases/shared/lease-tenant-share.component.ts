import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { rawValueSignal } from '@app/ui/forms/model/control-value-signal';
import { TableTitleDirective } from '@app/ui/lists/table/table-pieces';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { LeaseResidentsForm } from './lease-residents.form';

interface Client {
  id: number | string;
  name: string;
  email: string | null;
  status: ContactStatus;
}

/** With whom a lease is shared: whoever is connected has it anyway, and nobody can be asked without an address. */
@Component({
  selector: 'lease-tenant-share',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardConnectionComponent, PicklineSwitchComponent, ReactiveFormsModule, TableComponent, TableTitleDirective, ViewholderPipe],
  template: `
    <table table tableNoShadow>
      <thead>
        <tr>
          <th i18n>Tenant</th>
          <th i18n>Email</th>
          <th i18n>Share the lease</th>
        </tr>
      </thead>
      <tbody>
        @for (row of rows(); track row.client.id) {
          <tr [attr.data-test]="row.client.name">
            <td><card-connection [status]="row.client.status" /> {{ row.client.name }}</td>
            <td><table-title i18n>Email</table-title>{{ row.client.email | viewholder }}</td>
            <td>
              <table-title i18n>Share the lease</table-title>
              @if (row.isShared) {
                <i aria-label="Shared" class="ri-checkbox-circle-fill" data-test="is-shared" i18n-aria-label role="img"></i>
              } @else if (row.control) {
                <pickline-switch data-test="share" [attr.aria-label]="row.client.name" [formControl]="row.control" />
              } @else {
                <ng-container i18n>Needs an email</ng-container>
              }
            </td>
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class LeaseTenantShareComponent {
  readonly parentForm = input.required<LeaseResidentsForm>();
  readonly clients = input.required<readonly Client[]>();

  private readonly array = computed(() => this.parentForm().formGroup.controls.residents);
  private readonly residents = rawValueSignal(this.array);

  protected readonly rows = computed(() => {
    const residents = this.residents();
    return this.clients().map((client) => {
      const index = residents.findIndex(({ user_client_id }) => user_client_id === Number(client.id));
      return {
        client,
        isShared: client.status === ContactStatus.Accepted,
        control: client.email ? this.array().controls[index]?.controls.is_shared : undefined,
      };
    });
  });
}
