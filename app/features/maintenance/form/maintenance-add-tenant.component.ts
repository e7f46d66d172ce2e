/*
 * Lists the tenants of the chosen property or unit with checkboxes that add rows to the form's
 * tenants array or remove them. A change of place flows from the form into a signal, which reloads
 * the list, and the loaded list in turn drops rows of people who do not belong there. The
 * template's rows are computed from the loaded tenants, those already on the request and the
 * form's entries, so ticking a box changes the form and the view follows from it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { UserClientApi } from '@app/features/contacts/contact/api/user-client.api';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { RemoteList } from '@app/ui/patterns/picker/remote-list';
import { isSameValue } from '@app/ui/services/is-same-value';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceConfig } from '../api/maintenance-terms';
import { tenantsAt } from '../shared/tenants-at';
import type { landlordForm } from './maintenance.form';

type Tenant = Pick<UserClientItem, 'id' | 'name' | 'email' | 'status'>;

/** Who lives at the chosen place: whoever is ticked stands on the request, and may have it too. */
@Component({
  selector: 'maintenance-add-tenant',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardConnectionComponent, ControlCheckboxComponent, FailurePlaceholderComponent, FormsModule, PicklineSwitchComponent],
  template: `
    @if (living.hasFailed()) {
      <failure-placeholder i18n-text text="The tenants could not be loaded" [isLoading]="living.isLoading()" (retry)="living.tryAgain()" />
    } @else {
      @for (row of rows(); track row.tenant.id) {
        <div role="group" [attr.aria-label]="row.tenant.name" [attr.data-test]="row.tenant.name">
          <control-checkbox
            i18n-tooltip
            isBoolean
            tooltip="The request is shared with this tenant already"
            [disabled]="row.isKept || (isFull() && !row.entry)"
            [ngModel]="!!row.entry"
            [ngModelOptions]="{ standalone: true }"
            [tooltipDisabled]="!row.isKept"
            (ngModelChange)="toggle(row.tenant, $event)"
            >{{ row.tenant.name }}</control-checkbox
          >
          <card-connection [status]="row.tenant.status" />
          @if (row.entry) {
            @if (row.isConnected) {
              <span data-test="is-shared" i18n>Shared</span>
            } @else if (row.tenant.email) {
              <pickline-switch
                data-test="share"
                i18n
                [disabled]="row.isKept"
                [ngModel]="row.entry.shared"
                [ngModelOptions]="{ standalone: true }"
                (ngModelChange)="share(row.tenant, $event)"
                >Share</pickline-switch
              >
            } @else {
              <span i18n>Needs an email to be shared with</span>
            }
          }
        </div>
      } @empty {
        @if (!place().property_id || !living.isLoading()) {
          <p>
            @if (place().property_id) {
              <ng-container i18n>Nobody lives here now.</ng-container>
            } @else {
              <ng-container i18n>Choose a property first: its tenants are listed here.</ng-container>
            }
          </p>
        }
      }
    }
  `,
  styles: `
    div {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      min-height: 48px;

      & + div {
        border-top: 1px solid var(--line);
      }
    }

    control-checkbox {
      flex: 1;
    }

    pickline-switch {
      margin: 0;
    }

    span,
    p {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class MaintenanceAddTenantComponent {
  readonly form = input.required<ReturnType<typeof landlordForm>>();
  /** Those on the edited request: some have moved out since. */
  readonly known = input<MaintenanceRequest['tenants']>([]);

  private readonly userClientApi = inject(UserClientApi);
  /**
   * Gets the input signal itself, not its value, since a required input cannot be read yet while
   * the fields are being initialised.
   */
  private readonly value = controlValueSignal(this.form);
  protected readonly place = computed(
    () => {
      // Reading the value signal is what makes this recompute on a change of the form; getRawValue
      // is not a signal. It is used for the result because it includes disabled controls, which
      // the plain value leaves out.
      const { property_id, unit_id } = this.value() && this.form().getRawValue();
      // A new object is built on each run, so the comparison by content is needed: without it,
      // ticking a tenant would count as a new place and load the list again.
      return { property_id, unit_id };
    },
    { equal: isSameValue },
  );

  /**
   * The second function receives each loaded list, and rows of tenants from the former place are
   * removed at that point.
   */
  protected readonly living = new RemoteList<UserClientItem>(
    () => this.userClientApi.getList(tenantsAt(this.place())),
    ({ list }) => this.dropOthers(list),
  );

  /**
   * At the maximum, unticked boxes are disabled while ticked ones stay usable, so a tenant can
   * still be swapped for another.
   */
  protected readonly isFull = computed(() => (this.value().tenants?.length ?? 0) >= MaintenanceConfig.MAX_TENANTS);
  protected readonly rows = computed(() => {
    const entries = this.value().tenants ?? [];
    const kept = this.known().flatMap(({ user_client }) => user_client ?? []);
    // Without a property the list loaded for an earlier one is ignored.
    const living = this.place().property_id ? (this.living.items() ?? []) : [];
    // Current tenants come first, followed by those on the request who are not among them. With 4
    // and 5 living there and 5 and 9 on the request, the rows are 4, 5, 9.
    const tenants: readonly Tenant[] = [...living, ...kept.filter((tenant) => !living.some(({ id }) => id === tenant.id))];
    // A row without an entry is unticked. Whoever the request was already shared with is kept,
    // which locks both the checkbox and the switch.
    return tenants.map((tenant) => ({
      tenant,
      entry: entries.find(({ item }) => item?.id === Number(tenant.id)),
      isConnected: tenant.status === ContactStatus.Accepted,
      isKept: this.known().some(({ shared, user_client }) => shared && user_client?.id === tenant.id),
    }));
  });

  constructor() {
    // Runs for the initial place too, so an edited request gets its tenants without any change by
    // the user. With no property there is nothing to load, and the rows are cleared at once,
    // except for those already on the request.
    toObservable(this.place)
      .pipe(takeUntilDestroyed())
      .subscribe(({ property_id }) => {
        if (property_id) void this.living.reload();
        else this.dropOthers([]);
      });
  }

  protected toggle({ id, email }: Tenant, isAdded: boolean): void {
    const { tenants } = this.form().controls;
    // Sharing starts switched on for a tenant with an email and off for one without.
    if (isAdded) tenants.push(tenants.create({ item: { id: Number(id) }, shared: !!email }));
    else tenants.removeAt(this.placeOf(id));
    // Changing the array from code does not mark it dirty, so that is done by hand to count as the
    // user's edit.
    tenants.markAsDirty();
  }

  /**
   * Needs an entry for the tenant, which holds because the switch is drawn for ticked rows alone.
   */
  protected share({ id }: Tenant, isShared: boolean): void {
    const { shared } = this.form().controls.tenants.at(this.placeOf(id)).controls;
    shared.setValue(isShared);
    shared.markAsDirty();
  }

  /** Whoever lives elsewhere must not get the request. */
  private dropOthers(living: readonly Pick<Tenant, 'id'>[]): void {
    const { tenants } = this.form().controls;
    // Ids may be strings or numbers, so they are made numbers before being compared with those in
    // the form.
    const kept = [...living, ...this.known().flatMap(({ user_client }) => user_client ?? [])].map(({ id }) => Number(id));
    // Loops over a copy, as removeAt shortens the live array and the loop would skip the row after
    // a removed one. The index is looked up anew for the same reason.
    for (const row of [...tenants.controls]) {
      if (!kept.includes(row.controls.item.value.id ?? 0)) tenants.removeAt(tenants.controls.indexOf(row));
    }
  }

  /**
   * Gives -1 for a tenant without a row. A FormArray counts negative positions from the end, so
   * callers must make sure the row exists or they would reach the last one.
   */
  private placeOf(id: string | number): number {
    return this.form().controls.tenants.controls.findIndex(({ controls }) => controls.item.value.id === Number(id));
  }
}
