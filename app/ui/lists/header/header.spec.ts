import { TestBed } from '@angular/core/testing';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionService } from '@app/core/permissions/permission.service';
import type { Transition } from '@uirouter/core';
import { AlignType } from '../../forms/options/align-type.options';
import { MediaService } from '../../services/viewport/media.service';
import { AlignService } from './align.service';
import { SwimlaneResolver, SwimlaneResolverData } from './swimlane-resolver';
import { SwimlaneService } from './swimlane.service';

function setUp({ isMobile = false, mayView = true } = {}) {
  TestBed.configureTestingModule({
    providers: [
      { provide: MediaService, useValue: { isMobile: () => isMobile } },
      { provide: PermissionService, useValue: { hasPermission: () => mayView } },
    ],
  });
}

afterEach(() => localStorage.clear());

it('keeps the choices of several lists, also those made in another tab', async () => {
  localStorage.setItem('__AlignService__', '"nonsense"');
  setUp();
  const service = TestBed.inject(AlignService);
  await service.init();
  expect(service.get('keys', { default: AlignType.Horizontal })).toBe('horizontal');

  localStorage.setItem('__AlignService__', JSON.stringify([['tenants', 'horizontal']]));
  await Promise.all([service.set('keys', AlignType.Column), service.set('units', AlignType.Horizontal)]);
  await service.init();
  expect(['tenants', 'keys', 'units'].map((id) => service.get(id))).toEqual(['horizontal', 'column', 'horizontal']);
});

it.each([
  ['at first', {}, undefined, true],
  ['after it was switched off', {}, false, false],
  ['on a phone, whatever was chosen', { isMobile: true }, false, true],
  ['never without the right to see properties', { isMobile: true, mayView: false }, true, false],
])('opens a list in lanes %s', async (_when, user, chosen, expected) => {
  setUp(user);
  if (chosen !== undefined) await TestBed.inject(SwimlaneService).set(Swimlane.Tenant, chosen);
  const data = { swimlane: new SwimlaneResolverData(Swimlane.Tenant) };
  expect(await TestBed.inject(SwimlaneResolver).resolve({ to: () => ({ data }) } as Transition)).toBe(expected);
});
