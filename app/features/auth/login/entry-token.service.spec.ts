import { TestBed } from '@angular/core/testing';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UrlService } from '@app/core/router/url.service';
import { EntryTokenService } from './entry-token.service';

it('hands the token of a link out once, and takes it out of the address', async () => {
  const arrival = '/login?email=a@b.test&access_token=secret&apply_listing_id=7';
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ name: `${location.origin}${arrival}` } as PerformanceEntry]);
  const url = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: HybridRouter, useValue: { url: arrival } },
      { provide: UrlService, useValue: { url } },
    ],
  });
  const service = TestBed.inject(EntryTokenService);
  expect(await service.take()).toBe('secret');
  expect(url).toHaveBeenCalledExactlyOnceWith('/login?email=a@b.test&apply_listing_id=7', true);
  expect(await service.take()).toBeUndefined();
  expect(await TestBed.inject(EntryParamsService).getEntryParams()).toEqual({ apply_listing_id: '7' });
});
