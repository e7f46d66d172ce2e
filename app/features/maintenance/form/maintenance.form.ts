/*
 * Defines the controls of both maintenance forms and their starting values. Each factory takes an
 * optional request: without it the form holds the defaults, with it the values of the record. Both
 * spread generalControls and then add how their role names the place and the people. Since the
 * pages also read a saved record through these factories, a change to a control here changes the
 * form and that reading together.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceConfig, Priority } from '../api/maintenance-terms';
import { availabilityRows } from '../availability/availability-rows';
import { materialRows } from '../materials/maintenance-material.form';
import { attachmentControls, descriptionControls } from '../shared/issue-controls';

type Tenant = MaintenanceRequest['tenants'][number];

const { required, maxLength } = Validators;
/**
 * Ids come as text or as numbers and are held as numbers: '12' becomes 12. Without a record the
 * control holds null, so a required rule can tell it is empty.
 */
const idOf = (record?: { id: number | string } | null) => new FormControl(record ? Number(record.id) : null);
/**
 * A missing list becomes [], which the default covers for undefined but not for null.
 */
const idsOf = (records: readonly { id: number | string }[] = []) => records.map(({ id }) => Number(id));

/**
 * The contact stands in `item`, apart from the tenant's own id. A tenant '7' whose user_client is
 * '31' gives { id: '7', item: { id: 31 } }.
 */
interface TenantRow {
  id?: string;
  item: { id: number };
  shared: boolean;
}

const toTenantRow = ({ id, shared, user_client }: Tenant): TenantRow => ({
  id,
  item: { id: Number(user_client?.id) },
  shared,
});

/** A tenant is known by the contact. */
const tenantRow = (tenant?: TenantRow) =>
  new FormGroup({
    item: new FormGroup({ id: new FormControl(tenant?.item.id ?? 0, { nonNullable: true }) }),
    shared: new FormControl(tenant?.shared ?? false, { nonNullable: true }),
  });

/**
 * Builds new controls on each call, so two forms never share state. Category and start date must
 * be filled in, while `due` may stay null. The priority is non-nullable, so a reset goes back to
 * its first value and not to null.
 */
const generalControls = (request?: MaintenanceRequest) => ({
  category_id: new FormControl(request?.category_id ?? null, required),
  ...descriptionControls(request),
  ...attachmentControls(request),
  available_on: availabilityRows(request?.available_on),
  initiated_at: new FormControl(request?.initiated_at ?? null, required),
  due: new FormControl(request?.due ?? null),
  priority: new FormControl(request?.priority ?? Priority.Normal, { nonNullable: true }),
  materials: materialRows(request?.materials),
});

/** For landlords, whose properties, equipment and tenants are on record. */
export const landlordForm = (request?: MaintenanceRequest) =>
  new FormGroup({
    ...generalControls(request),
    property_id: new FormControl(request?.property_id ?? null, required),
    unit_id: idOf(request?.unit),
    equipment: new FormControl(idsOf(request?.equipment), { nonNullable: true, validators: maxLength(MaintenanceConfig.MAX_EQUIPMENT) }),
    tenants: new FormRows(tenantRow, request?.tenants.map(toTenantRow), maxLength(MaintenanceConfig.MAX_TENANTS)),
  });

/** For service pros, who write down where the job is. */
export const professionalForm = (request?: MaintenanceRequest) =>
  new FormGroup({
    ...generalControls(request),
    property: new FormGroup({ address: new GeoAddressFormModel(request?.property?.address, true).formGroup }),
    client: new FormGroup({ id: idOf(request?.client) }),
  });
