import { readFile } from 'node:fs/promises';
import { TestBed } from '@angular/core/testing';
import type { Feature } from '@app/core/portals/feature';
import { openScreen } from '@app/ui/testing/open-screen';
import { format } from 'prettier';
import * as html from 'prettier/plugins/html';
import { AuthRoute } from '../api/auth-route';
import { AuthLayoutComponent } from '../layout/auth-layout.component';
import { AuthSocialService } from '../social/auth-social.service';
import { AuthAutocompleteService } from './auth-autocomplete.service';
import { AuthLoginComponent } from './auth-login.component';

const feature: Feature = {
  states: {
    open: [
      { name: AuthRoute.Main, abstract: true, component: AuthLayoutComponent },
      { name: AuthRoute.Signup, url: '/signup' },
      { name: AuthRoute.LoginForm, url: '/login/form?email' },
      { name: AuthRoute.Login, url: '/login', views: { content: { component: AuthLoginComponent } } },
    ],
  },
};
const everyService = { provide: AuthSocialService, useValue: { hasSomeAvailable: () => true, isAvailable: () => true } };

it('is drawn by the page as it is here: after a change, write its markup anew with "vitest -u"', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await openScreen('/login', { feature, user: null, providers: [everyService] });
  await expect(await markupOf(document.querySelector('auth-layout')!)).toMatchFileSnapshot('../../../../pages/early/sign-in.html');
});

it('goes on with what was typed and pressed there', async () => {
  const early = document.createElement('div');
  early.innerHTML = await readFile('pages/early/sign-in.html', 'utf8');
  document.body.append(early);
  window.early = { config: new Promise(() => undefined), signIn: early };
  onTestFinished(() => void delete window.early);
  const [email, password] = early.querySelectorAll('input');
  email!.value = 'ann@demo.test';
  password!.value = 'Demo-1234';
  early.querySelector('[type=submit]')!.setAttribute('aria-disabled', 'true');

  const screen = await openScreen('/login', { feature, user: null, providers: [everyService] });
  await expect.poll(() => screen.url).toBe('/login/form?email=ann%40demo.test');
  expect(early.isConnected).toBe(false);
  expect(TestBed.inject(AuthAutocompleteService).getData()).toEqual({ email: 'ann@demo.test', password: 'Demo-1234' });
});

/** Without what frameworks and tests have left on it, and with the addresses that every brand has. */
async function markupOf(screen: Element): Promise<string> {
  const copy = screen.cloneNode(true) as Element;
  const isStandard = /^(aria-.*|class|hidden|role)$/;
  for (const element of [copy, ...copy.querySelectorAll('*')]) {
    element.classList.remove(...[...element.classList].filter((name) => name.startsWith('ng-')));
    if (!element.classList.length) element.removeAttribute('class');
    for (const { name } of [...element.attributes]) {
      const isForeign = element.localName.includes('-') ? !isStandard.test(name) : /^(_?ng|auth|btn-|formcontrol|aria-busy)/.test(name);
      if (isForeign) element.removeAttribute(name);
    }
  }
  const logo = copy.querySelector('auth-header img')!;
  logo.setAttribute('alt', '');
  logo.setAttribute('src', '/logo.svg');
  const markup = copy.outerHTML.replaceAll('<!--container-->', '').replace('href="#/', 'href="/').replaceAll('control-1', 'early-email');
  return format(markup, { parser: 'html', plugins: [html], printWidth: 140, htmlWhitespaceSensitivity: 'ignore' });
}
