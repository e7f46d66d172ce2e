import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/user/user.service';
import { HeaderBannerService } from './header-banner.service';

it('a closed banner stays away for its user, and the page keeps the room that another one needs', async () => {
  const user = { id: 42 };
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { user: () => user } }] });
  const banners = TestBed.inject(HeaderBannerService);
  const hasRoom = () => document.body.classList.contains('header-banner');

  expect([await banners.init('promo'), await banners.init('trial')]).toEqual([true, true]);
  await banners.toggleShow('promo', false);
  expect(hasRoom()).toBe(true);
  await banners.toggleShow('trial', false);
  expect(hasRoom()).toBe(false);

  expect([await banners.init('promo'), localStorage.getItem('HeaderBanner:42:promo')]).toEqual([false, 'false']);
  user.id = 43;
  expect(await banners.init('promo')).toBe(true);
});
