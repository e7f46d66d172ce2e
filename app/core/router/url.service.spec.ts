/*
 * Checks that a silent address change updates what the router knows without entering the state
 * again. A counting `onEnter` on a single state shows which address changes really enter it.
 */
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { HybridRouter } from './hybrid-router';
import { provideMemoryRouter } from './testing/memory-router';
import { UrlService } from './url.service';

it('writes the address of what the screen shows without entering it again, and still leads elsewhere from there', async () => {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  const onEnter = vi.fn();
  TestBed.configureTestingModule({
    providers: [provideMemoryRouter([{ name: 'group', url: '/group?page', onEnter }])],
  });
  const { globals } = TestBed.inject(UIRouter);
  const urlService = TestBed.inject(UrlService);

  urlService.url('/group?page=1');
  await vi.waitFor(() => expect(globals.params['page']).toBe('1'));
  urlService.url('/group?page=3', true);
  // A navigation to the very same place comes to nothing.
  await TestBed.inject(HybridRouter).navigateByUrl('/group?page=3');
  expect(TestBed.inject(HybridRouter).url).toBe('/group?page=3');
  expect(onEnter).toHaveBeenCalledOnce();
  urlService.url('/group?page=1');
  // `page` is not declared dynamic, so going from 3 to 1 enters `group` a second time. Had the
  // router still held 1 from the first visit, this step would be ignored and the count would stay
  // at one.
  await vi.waitFor(() => expect(onEnter).toHaveBeenCalledTimes(2));
});
