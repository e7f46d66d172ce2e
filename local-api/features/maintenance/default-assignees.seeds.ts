/*
 * Seeds two default assignees. Properties and the professional are looked up by name, so they must
 * be seeded before, and a name that is not found throws at once.
 */
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { seeds } from '../../core/feature';
import { clients } from '../contacts/clients';
import { properties } from '../properties/properties';
import { defaultAssignees } from './default-assignees';

/** Oak House has a plumber, Maple Court a colleague. */
export const defaultAssigneeSeeds = seeds(defaultAssignees, (seeded) => {
  const homeId = (name: string) => seeded.all(properties).find((property) => property.name === name)!.id;
  const plumber = seeded
    .all(clients)
    .find(({ accountId, firstName, lastName }) => accountId === 2 && `${firstName} ${lastName}` === 'Diego Moreno')!;
  // The type tells where assignee_id points: into clients for the professional, into users for the
  // colleague.
  return [
    { id: 1, property_id: homeId('Oak House'), type: AssigneeType.Professional, assignee_id: plumber.id },
    { id: 2, property_id: homeId('Maple Court'), type: AssigneeType.Landlord, assignee_id: 11 },
  ];
});
