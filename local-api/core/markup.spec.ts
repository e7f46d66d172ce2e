import { cleanMarkup, html } from './markup';

it('takes what is put into a page for text', () => {
  const items = ['<b>', 2, null].map((item) => html`<li>${item}</li>`);
  const list = html`<ul title="${'"x"'}">
    ${items}
  </ul>`;
  expect(list.text.replace(/\s*\n\s*/g, '')).toBe('<ul title="&quot;x&quot;"><li>&lt;b&gt;</li><li>2</li><li></li></ul>');
});

it.each([
  ['<p>Bright &amp; <b>quiet</b><br/></p>', '<p>Bright &amp; <b>quiet</b><br></p>'],
  ['<p onclick="alert(1)" style="position:fixed">x</p>', '<p>x</p>'],
  ['<img src=x onerror=alert(1)><script>alert(2)</script >y', 'y'],
  ['<img src="https://a.test/1.jpg">', ''],
  ['<table border=1><tr><td onclick="x()">x</td></tr></table>', '<table><tr><td>x</td></tr></table>'],
  ['<a href="javascript:alert(1)">x</a>', '<a>x</a>'],
  ['<a href="&#106;avascript:alert(1)">x</a>', '<a>x</a>'],
  [
    `<a href='https://a.test/"onclick=alert(1)'>x</a>`,
    '<a href="https://a.test/&quot;onclick=alert(1)" rel="nofollow noopener" target="_blank">x</a>',
  ],
  ['<p title="><script>alert(1)</script>">x</p>', '<p>"&gt;x</p>'],
  ['</div></p><ul><li>one', '<ul><li>one</li></ul>'],
  ['1 < 2 <', '1 &lt; 2 &lt;'],
  ['a<!-- > -->b<!-- c', 'ab'],
])('leaves text of %s', (markup, text) => {
  expect(cleanMarkup(markup).text).toBe(text);
});

it.each([
  [
    `<img onerror="x()" src="https://a.test/1.jpg" alt='A "key"'>`,
    '<img src="https://a.test/1.jpg" alt="A &quot;key&quot;" loading="lazy">',
  ],
  ['<img data-src="https://a.test/1.jpg" src="javascript:x()">', ''],
])('leaves of the picture %s what is safe', (markup, text) => {
  expect(cleanMarkup(markup, true).text).toBe(text);
});

it.each(['<!-- >', '<b></i>', 'a'])('keeps nobody waiting for a text that repeats %s', (piece) => {
  const text = `<${piece.repeat(400_000 / piece.length)}`;
  const start = performance.now();
  cleanMarkup(text);
  expect(performance.now() - start).toBeLessThan(1000);
});
