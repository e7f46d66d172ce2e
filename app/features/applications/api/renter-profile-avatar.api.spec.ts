/*
 * Checks the request and the result of saving a renter profile with its picture, against a fake
 * host.
 */
import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { RenterProfileAvatarApi } from './renter-profile-avatar.api';

it('a renter profile is saved with its picture as a relationship', async () => {
  const { host } = setUpCoreHttp();
  // Not awaited yet, as the promise can't settle before `flush` answers below.
  const saved = TestBed.inject(RenterProfileAvatarApi).update({ id: 7, name: 'Ann', avatar: { id: 3, name: 'ann.jpg' } });
  const call = host.expectOne(`${API}/renter_profiles/7`);
  expect([call.request.method, call.request.body]).toEqual([
    'PATCH',
    {
      data: {
        type: 'renter_profile',
        id: '7',
        attributes: { name: 'Ann' },
        relationships: { avatar: { data: { type: 'file', id: '3' } } },
      },
    },
  ]);
  call.flush({ data: { type: 'renter_profile', id: '7', attributes: { name: 'Ann' } } });
  // The result is the host's answer, not the profile passed in: the id is now a string and the
  // avatar is gone.
  expect(await saved).toEqual({ id: '7', name: 'Ann' });
});
