import type { ApiConfig } from '@app/core/config/api-config';
import { isOffered } from '@app/core/config/is-offered';

/** Shows the page to sign in before the application is there. What is pressed meanwhile, it does as soon as it has come. */
export function drawSignIn(config: ApiConfig | null): void {
  const [screen] = document.querySelector<HTMLTemplateElement>('#sign-in')!.content.children as Iterable<HTMLElement>;
  window.early!.signIn = screen!;
  screen!.setAttribute('ng-non-bindable', '');
  if (localStorage.getItem('is_session_over')) {
    for (const text of screen!.querySelectorAll<HTMLElement>('auth-title > p')) text.hidden = !text.hidden;
  }
  showBrand(config);
  screen!.addEventListener('click', press);
  document.body.prepend(screen!);

  const email = screen!.querySelector<HTMLInputElement>('[name=email]')!;
  // Of the other kind nobody can tell where the caret is.
  email.type = 'text';
  email.inputMode = 'email';
  email.value = new URLSearchParams(location.search).get('email') ?? '';
  // The keyboard of a phone would cover the page.
  if (matchMedia('(min-width: 768px)').matches) email.focus({ preventScroll: true });
}

/** Shows which other services one can sign in with, once that is known. */
export function showBrand(config: ApiConfig | null): void {
  const screen = window.early?.signIn;
  if (!screen) return;
  const { services, organizations = {} } = config ?? {};
  const company = Object.values(organizations).find(({ host }) => location.host.includes(host));
  const show = (selector: string, isShown: boolean) => (screen.querySelector<HTMLElement>(selector)!.style.display = isShown ? '' : 'none');
  const offered = {
    google: isOffered(services?.google),
    apple: isOffered(company?.services?.['apple-id']),
    facebook: isOffered(services?.facebook),
  };
  for (const [name, isShown] of Object.entries(offered)) show(`[data-test=social-${name}]`, isShown);
  show('.auth-hr', Object.values(offered).includes(true));
  // The application shows it by this address, and then needn't wait for it.
  if (company?.media?.['logo_svg']) new Image().src = company.media['logo_svg'].file_url;
}

function press(event: MouseEvent): void {
  const button = (event.target as Element).closest('button');
  if (!button) return;
  event.preventDefault();
  // Whoever types on after Enter types the password, which must not stand in the address.
  const { activeElement: field } = document;
  if (field instanceof HTMLInputElement && field.value) {
    window.early!.signIn!.querySelector<HTMLInputElement>('[name=password]')!.focus({ preventScroll: true });
  }
  window.early!.signIn!.querySelector('[aria-disabled]')?.removeAttribute('aria-disabled');
  button.setAttribute('aria-disabled', 'true');
  window.early!.signIn!.ariaBusy = 'true';
}
