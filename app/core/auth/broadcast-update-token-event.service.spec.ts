import { TestBed } from '@angular/core/testing';
import { AppChannel, BroadcastChannels } from '../broadcast/broadcast-channels';
import { PageLocationService } from '../http/page-location.service';
import { BroadcastUpdateTokenEventService } from './broadcast-update-token-event.service';

it('takes the token that a worker has renewed, unless somebody has signed out or in meanwhile', async () => {
  TestBed.inject(BroadcastUpdateTokenEventService).listen();
  const worker = new BroadcastChannels();
  const renew = (old: string, access_token: string) => worker.postMessage(AppChannel.UpdateToken, { old, access_token });
  localStorage.setItem('access_token', 'old');
  renew('old', 'new');
  await vi.waitFor(() => expect(localStorage.getItem('access_token')).toBe('new'));

  for (const present of [null, 'of another user']) {
    if (present) localStorage.setItem('access_token', present);
    else localStorage.removeItem('access_token');
    renew('new', 'newer');
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(localStorage.getItem('access_token')).toBe(present);
  }
});

it("starts the page afresh when the renewed token is somebody else's", async () => {
  const page = { assign: vi.fn() };
  TestBed.configureTestingModule({ providers: [{ provide: PageLocationService, useValue: page }] });
  TestBed.inject(BroadcastUpdateTokenEventService).listen();
  const worker = new BroadcastChannels();
  const tokenOf = (sub: string, exp: number) => `head.${btoa(JSON.stringify({ sub, exp }))}.signature`;
  const renew = async (old: string, access_token: string) => {
    worker.postMessage(AppChannel.UpdateToken, { old, access_token });
    await vi.waitFor(() => expect(localStorage.getItem('access_token')).toBe(access_token));
  };
  localStorage.setItem('access_token', tokenOf('7', 1));
  await renew(tokenOf('7', 1), tokenOf('7', 2));
  expect(page.assign).not.toHaveBeenCalled();
  await renew(tokenOf('7', 2), tokenOf('4', 3));
  expect(page.assign).toHaveBeenCalledExactlyOnceWith('/');
});
