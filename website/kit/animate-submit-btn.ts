const [SENDING, SENT] = [300, 600];

/** Shows on the button of a form that it has been sent. */
export function animateSubmitBtn(formName: string): void {
  const button = document.forms.namedItem(formName)?.querySelector('button[type="submit"]');
  const part = (name: string) => button?.querySelector<HTMLElement>(name);
  const [text, loader, success] = [part('.m-submit'), part('.m-loader'), part('.m-loader--success')];
  if (!text || !loader || !success) return;
  const show = (shown: HTMLElement) => [text, loader, success].forEach((each) => (each.hidden = each !== shown));
  show(loader);
  setTimeout(() => {
    show(success);
    setTimeout(() => show(text), SENT);
  }, SENDING);
}
