/*
 * Opens the lease picker in a host page and gives it four tenants in turn, to see which lease it
 * settles on and what it says when there is none. The test and the host share the signal of the
 * tenant and the form control: setting the first reaches the picker, and the second shows its
 * choice.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { openScreen } from '@app/ui/testing/open-screen';
import { LeaseSelectComponent } from './lease-select.component';

const tenant = signal(1);
const chosen = new FormControl<number | null>(null);

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseSelectComponent, ReactiveFormsModule],
  template: '<lease-select label="Lease" preselect [filter]="{ tenant_id: tenant() }" [formControl]="chosen" [tenantId]="tenant()" />',
})
class HostComponent {
  protected readonly tenant = tenant;
  protected readonly chosen = chosen;
}

const lease = (id: number) => ({ id, name: String(id), lease_status: 0, property: { name: 'Oak House', type: 1 }, unit: { name: '1' } });
const leasesOf = (id: number, ...ids: number[]) => ({
  [`GET /landlord/leases/for_select?take=9999&tenant_id=${id}`]: { list: ids.map(lease) },
});

it('chooses the only lease of a tenant, keeps none that another one lacks, and says who has none', async () => {
  const answers = { ...leasesOf(1, 10), ...leasesOf(2, 20, 21), ...leasesOf(3, 20), ...leasesOf(4) };
  const screen = await openScreen(HostComponent, { answers });
  const seen = [];
  for (const id of [1, 2, 3, 4]) {
    // The order of the tenants counts, as the choice is carried over: lease 10 of tenant 1 is
    // dropped for tenant 2, who has 20 and 21, and 20 is chosen for tenant 3, who has nothing
    // else.
    tenant.set(id);
    const [note] = await screen.texts('[data-test=no-lease]');
    seen.push([chosen.value, note]);
  }
  expect(seen).toEqual([
    [10, undefined],
    [null, undefined],
    [20, undefined],
    [null, 'There is no moved in tenant. Move in a tenant'],
  ]);
});
