import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { LeaseSelectApi } from '../api/lease-select.api';
import { LeaseSelectComponent } from './lease-select.component';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseSelectComponent, ReactiveFormsModule],
  template: '<lease-select preselect [filter]="{ tenant_id: tenant() }" [formControl]="lease" />',
})
class HostComponent {
  readonly tenant = signal(1);
  readonly lease = new FormControl<number | null>(null);
}

const lease = (id: number) => ({ id, name: String(id), lease_status: 0, property: { name: 'Oak House', type: 1 }, unit: { name: '1' } });
const leases: Record<number, object[]> = { 1: [lease(10)], 2: [lease(20), lease(21)], 3: [lease(20)] };

it('chooses the only lease of a tenant, and keeps none that another one lacks', async () => {
  const getOptions = async ({ tenant_id }: { tenant_id: number }) => leases[tenant_id];
  TestBed.configureTestingModule({ providers: [{ provide: LeaseSelectApi, useValue: { getOptions } }] });
  const fixture = TestBed.createComponent(HostComponent);
  const { tenant, lease: control } = fixture.componentInstance;
  const chosen = async (id: number) => {
    tenant.set(id);
    fixture.detectChanges();
    await fixture.whenStable();
    return control.value;
  };
  expect([await chosen(1), await chosen(2), await chosen(3)]).toEqual([10, null, 20]);
});
