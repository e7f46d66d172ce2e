/*
 * Shows a row for each tenant of a lease, with a mark, a switch or a button depending on how far
 * the lease can be shared with them. The rows join two sources: the tenants in `clients` and the
 * residents array of the parent form, whose `is_shared` control the switch edits directly. Adding
 * an email goes through the tenant service and, once an address comes back, puts it into
 * `clients`, from which the rows are built anew. As `clients` is a two-way model, the parent
 * component receives that change too.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, model } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { LeaseTenant } from '../api/lease-write';
import type { LeaseResidentsForm } from './lease-residents.form';

/** With whom a lease is shared: whoever is connected has it anyway, and nobody can be asked without an address. */
@Component({
  selector: 'lease-tenant-share',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardConnectionComponent, LinkAddDirective, PicklineSwitchComponent, ReactiveFormsModule, UserInfoComponent, ViewholderPipe],
  template: `
    @for (row of rows(); track row.client.id) {
      <div role="group" [attr.aria-label]="row.client.name" [attr.data-test]="row.client.name">
        <user-info [item]="row.client">
          <ng-template #titleExtra><card-connection [status]="row.client.status" /></ng-template>
          <ng-template #subtitle>{{ row.client.email | viewholder }}</ng-template>
        </user-info>
        @if (row.isConnected) {
          <span data-test="is-shared"
            ><i aria-hidden="true" class="ri-checkbox-circle-fill"></i>&ngsp;<ng-container i18n>Shared</ng-container></span
          >
        } @else if (row.control) {
          <pickline-switch data-test="share" i18n [formControl]="row.control">Share</pickline-switch>
        } @else {
          <button data-test="add-email" i18n link-add type="button" (click)="addEmail(row.client)">Add an email</button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-4);
    }

    div {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    user-info {
      min-width: 0;
      overflow-wrap: anywhere;
    }

    pickline-switch {
      flex: none;
      margin: 0;
    }

    span {
      color: var(--muted);
      font-size: var(--text-sm);
      white-space: nowrap;
    }

    i {
      color: var(--brand);
    }
  `,
})
export class LeaseTenantShareComponent {
  readonly parentForm = input.required<LeaseResidentsForm>();
  readonly clients = model.required<readonly LeaseTenant[]>();

  private readonly tenantActionService = inject(TenantActionService);
  /**
   * Computed rather than read once, so that another form given by the parent brings its own
   * residents array along.
   */
  private readonly array = computed(() => this.parentForm().formGroup.controls.residents);
  /**
   * The array is not a signal itself, so `rows` reads its value through this one to be computed
   * again when the form changes.
   */
  private readonly residents = controlValueSignal(this.array);

  protected readonly rows = computed(() => {
    const residents = this.residents();
    return this.clients().map((client) => {
      // The client's id is made a number before it is compared: for residents 5 and 9, a client
      // with the id "9" gives index 1. That index is then used on the controls, so values and
      // controls must stand in the same order. Without a match it is -1, which finds no control
      // and thus gives no switch.
      const index = residents.findIndex(({ user_client_id }) => user_client_id === Number(client.id));
      return {
        client,
        isConnected: client.status === ContactStatus.Accepted,
        control: client.email ? this.array().controls[index]?.controls.is_shared : undefined,
      };
    });
  });

  /** Whoever can be asked now gets the lease. */
  protected async addEmail(client: LeaseTenant): Promise<void> {
    // The service takes a list, so one client goes in and the first result comes out. Nothing or
    // an empty list leaves `saved` undefined, and the method ends with form and list untouched.
    const [saved] = (await this.tenantActionService.updateEmail([client])) ?? [];
    if (!saved) return;
    const { email } = saved;
    this.array()
      .controls.find(({ value }) => value.user_client_id === client.id)
      ?.patchValue({ email, is_shared: true });
    // Builds a new array and a new object for the changed client, as a signal only tells its
    // readers about a new reference. The row needs an email before it can offer its switch.
    this.clients.update((clients) => clients.map((each) => (each.id === client.id ? { ...each, email } : each)));
  }
}
