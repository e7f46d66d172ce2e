interface PageNotice {
  title: string;
  text: string;
  /** What can be done about it, by what the buttons say. The first one needs no click once a lost connection is back. */
  actions: Record<string, () => void>;
}

/** Takes the place of the whole page, when there is no other to show. No framework may be needed: perhaps none has arrived. */
export function showPageNotice({ title, text, actions }: PageNotice): void {
  const notice = document.createElement('main');
  notice.className = 'page-notice';
  const heading = document.createElement('h1');
  heading.textContent = title;
  const paragraph = document.createElement('p');
  paragraph.textContent = text;
  const buttons = Object.entries(actions).map(([label, act], index) => {
    const button = document.createElement('button');
    button.type = 'button';
    button.className = index ? 'm-button lg transparent' : 'm-button lg';
    button.textContent = label;
    button.onclick = act;
    return button;
  });
  const row = document.createElement('div');
  row.append(...buttons);
  notice.append(heading, paragraph, row);
  document.body.replaceChildren(notice);
  addEventListener('online', () => buttons[0]?.click());
}
