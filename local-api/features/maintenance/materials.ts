import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { MaintenanceConfig } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { remember } from '../timeline/history';
import { materialsSent } from './request-fields';
import { requestMaterials } from './request-parts';
import { requests } from './requests';
import { demandEditable } from './saving';

/** To those that are there, whatever the page of the user still shows. */
export function addMaterials(call: Call) {
  const request = call.row(requests);
  demandEditable(call, request);
  const { materials = [] } = call.body({ materials: materialsSent }, { materials: [] });
  const known = call.store.by(requestMaterials, 'request_id', request.id);
  if (known.length + materials.length > MaintenanceConfig.MAX_MATERIALS) {
    throw invalid({ materials: `There can be ${MaintenanceConfig.MAX_MATERIALS} at most.` });
  }
  remember(call, EntityKind.Workorder, request.id, TimelineAction.Changed);
  for (const { name, quantity } of materials) call.store.add(requestMaterials, { request_id: request.id, name, quantity });
  return call.record(requests, request, ['materials']);
}

export function removeMaterial(call: Call): void {
  const request = call.row(requests);
  demandEditable(call, request);
  const material = call.store.find(requestMaterials, Number(call.asked.params['materialId']));
  if (material?.request_id !== request.id) throw notFound();
  call.store.remove(requestMaterials, material.id);
}
