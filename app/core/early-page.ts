/** What the page has done by itself before the application was there, which takes it over. */
export interface EarlyPage {
  config: Promise<Response>;
  user?: EarlyUser;
  /** The sign-in page, for whoever comes to sign in. */
  signIn?: HTMLElement;
}

export interface EarlyUser {
  url: string;
  token: string;
  answer: Promise<Response>;
}

/** Another screen has come, or the same one with all that works in it. */
export function endEarlySignIn(): void {
  document.documentElement.classList.remove('signs-in');
  window.early?.signIn?.remove();
  delete window.early?.signIn;
}
