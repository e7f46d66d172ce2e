/** Takes the place of "Loading" when the application can't start. No framework may be needed: perhaps none has arrived. */
export function showStartFailure(): void {
  const notice = document.createElement('main');
  notice.className = 'start-failure';
  const title = document.createElement('h1');
  title.textContent = $localize`The page can't be opened right now`;
  const text = document.createElement('p');
  text.textContent = $localize`We couldn't reach our servers. Check your connection, or try again in a moment.`;
  const again = document.createElement('button');
  again.type = 'button';
  again.className = 'm-button lg';
  again.textContent = $localize`Try again`;
  again.onclick = () => location.reload();
  notice.append(title, text, again);
  document.body.replaceChildren(notice);
}
