/*
 * Runs AlignService against the browser's real storage: unusable content, an entry from elsewhere,
 * and two saves at once.
 */
import { TestBed } from '@angular/core/testing';
import { AlignType } from '../../forms/options/align-type.options';
import { MediaService } from '../../services/viewport/media.service';
import { AlignService } from './align.service';

afterEach(() => localStorage.clear());

it('keeps the choices of several lists, also those made in another tab', async () => {
  // Valid JSON but no array, so it is read as no choices and the default applies.
  localStorage.setItem('__AlignService__', '"nonsense"');
  TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { isMobile: () => false } }] });
  const service = TestBed.inject(AlignService);
  await service.init();
  expect(service.get('keys', { default: AlignType.Horizontal })).toBe('horizontal');

  // Plays the other tab: written after `init`, so the service doesn't have this entry in memory.
  localStorage.setItem('__AlignService__', JSON.stringify([['tenants', 'horizontal']]));
  await Promise.all([service.set('keys', AlignType.Column), service.set('units', AlignType.Horizontal)]);
  // Loads anew, so that the check below sees what was saved.
  await service.init();
  expect(['tenants', 'keys', 'units'].map((id) => service.get(id))).toEqual(['horizontal', 'column', 'horizontal']);
});
