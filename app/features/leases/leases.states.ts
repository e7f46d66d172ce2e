/*
 * Gathers the lease states under one list for the router. The abstract `leases` state can't be
 * entered itself; its address matches the one in the lazy states, so change both together.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { renewState, unitClassicState } from './shared/lease-classic.states';
import { unitMoveInStates } from './shared/move-in.states';
import { rentEditState } from './shared/rent-edit.states';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'leases',
    parent: 'app.root',
    url: '/property/{property_id:[0-9]+}/units/{unit_id:[0-9]+}/leases',
    abstract: true,
  },
  ...unitMoveInStates,
  unitClassicState,
  renewState,
  rentEditState,
];
