import { TestBed } from '@angular/core/testing';
import { AppChannel, BroadcastChannels } from '../broadcast/broadcast-channels';
import { BroadcastUpdateTokenEventService } from './broadcast-update-token-event.service';

it('takes the token that a worker has renewed, unless the user has signed out meanwhile', async () => {
  TestBed.inject(BroadcastUpdateTokenEventService).listen();
  const worker = new BroadcastChannels();
  const renew = (access_token: string) => worker.postMessage(AppChannel.UpdateToken, { access_token });
  localStorage.setItem('access_token', 'old');
  renew('new');
  await vi.waitFor(() => expect(localStorage.getItem('access_token')).toBe('new'));

  localStorage.removeItem('access_token');
  renew('newer');
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(localStorage.getItem('access_token')).toBeNull();
});
