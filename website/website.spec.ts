import { CookieService } from './kit/cookie.service';
import { generateLinks } from './kit/generate-links';
import { formatPhone } from './kit/phone-mask';
import { WebsiteForm } from './kit/website-form';
import { websiteStore } from './kit/website-store';
import { homeGalleryRows } from './listing/galleries';
import { initPartnerForm } from './listing/listing-forms';
import { TourDayOptions } from './listing/tour-day-options';

// Vitest lifts this above the imports, so the tested code gets a loader that resolves at once and
// fetches nothing.
vi.mock('@app/core/tracking/load-script', () => ({ loadScript: async () => undefined }));

// A month (m) has 30 days and a year (Y) 360: 5 x 30 x 86400 = 12960000 and 2 x 360 x 86400 =
// 62208000. Minutes are written min, and a bare number means seconds.
it.each([
  ['5m', 'max-age=12960000'],
  ['10min', 'max-age=600'],
  ['2Y', 'max-age=62208000'],
  [Infinity, 'expires=Fri, 31 Dec 9999 23:59:59 GMT'],
  [30, 'max-age=30'],
])('keeps a cookie for %s', (expires, lifetime) => {
  // Watches the setter, because reading document.cookie gives back names and values but no
  // lifetime.
  const write = vi.spyOn(document, 'cookie', 'set');
  new CookieService().set('a b', { x: 1 }, { expires });
  expect(write).toHaveBeenCalledWith(`a%20b=%7B%22x%22%3A1%7D; ${lifetime}; path=/`);
  write.mockRestore();
});

it('reads its cookies beside broken ones', () => {
  // This value is cut off in the middle of an escape, so decodeURIComponent throws on it. The raw
  // text is expected back, and the cookie beside it must stay readable.
  document.cookie = 'broken=%E0%A4%A; path=/';
  const cookies = new CookieService().set('mine', { a: 1 });
  expect([cookies.get('mine'), cookies.get('broken'), cookies.get('none')]).toEqual([{ a: 1 }, '%E0%A4%A', null]);
  // The result tells whether there was something to remove, so the second call gives false.
  expect([cookies.remove('mine'), cookies.remove('mine')]).toEqual([true, false]);
});

it('writes numbers as their country does', () => {
  // Ten digits without a country count as a +1 number, and an unfinished number is grouped as far
  // as it goes. Countries without a grouping get just the plus.
  expect(formatPhone('99912345678')).toBe('+99912345678');
  expect(formatPhone('+15125550142')).toBe('+1 (512) 555-0142');
  expect(formatPhone('(512) 555-0142')).toBe('+1 (512) 555-0142');
  expect(formatPhone('+1 (512) 555')).toBe('+1 (512) 555');
  expect(formatPhone('+442079460018')).toBe('+44 2079 460018');
  expect(formatPhone('+971501234567')).toBe('+971501234567');
});

it('links addresses within a text, and leaves markup text', () => {
  // 40 characters long, so the visible text is cut to 30 and dots, while the link keeps the full
  // address.
  const address = `https://example.com/${'a'.repeat(20)}`;
  document.body.innerHTML = '<p data-html-links></p>';
  const text = document.querySelector('p')!;
  // Set as text, so the b tag is not an element here and must not become one when the links are
  // put in.
  text.textContent = `see ${address} or <b>javascript:x</b>`;
  generateLinks();
  expect(text.innerHTML).toBe(
    `see <a href="${address}" target="_blank" rel="noopener noreferrer">${address.slice(0, 30)}...</a> or &lt;b&gt;javascript:x&lt;/b&gt;`,
  );
});

it('shows a refusal at the fields, and empties the form once it is sent', async () => {
  websiteStore.set('appConfig', { home_url: '', api_url: 'http://api.test', mapbox_token: '', public_path: '/' });
  document.body.innerHTML = `
    <form name="f"><div><label><input name="name"></label><small></small></div><input name="agree" value="false" data-is-boolean></form>
  `;
  // Taken in order: the first submission is refused, the second accepted.
  const answers = [
    { ok: false, json: async () => ({ message: 'Wrong', errors: { name: ['Too short'] } }) },
    { ok: true, json: async () => ({}) },
  ];
  const send = vi.fn(async (_address: string, _request: RequestInit) => answers.shift());
  vi.stubGlobal('fetch', send);
  const form = new WebsiteForm({ name: 'f', path: '/x', successMessage: 'Sent', fields: ['name', 'agree'], type: 'page' });
  const field = document.querySelector('input')!;
  field.value = 'A';
  await form.submit(new Event('submit'));
  // The text "false" arrives as a boolean because of data-is-boolean, and type comes from the
  // form's settings, as no field has it.
  expect(JSON.parse(String(send.mock.calls[0]![1].body))).toEqual({ name: 'A', agree: false, type: 'page' });
  // After a refusal the typed text stays, and the message stands in the small element beside the
  // field.
  expect([field.value, document.querySelector('.form-error small')?.textContent]).toEqual(['A', 'Too short']);
  await form.submit(new Event('submit'));
  expect([field.value, document.querySelector('.form-error')]).toEqual(['', null]);
  vi.unstubAllGlobals();
});

it('says that a form is protected, proves that no robot sends it, and whom to ask if that is doubted', async () => {
  const appConfig = { home_url: '', api_url: 'http://api.test', mapbox_token: '', public_path: '/' };
  websiteStore.set('appConfig', { ...appConfig, support_email: 'help@keystead.test', is_protected: true });
  document.body.innerHTML = '<form name="partnerForm"><input name="message" value="Hello"></form>';
  const execute = vi.fn(async () => 'token');
  vi.stubGlobal('grecaptcha', { ready: (done: () => void) => done(), execute });
  const refusal = { ok: false, status: 422, json: async () => ({ errors: { 'g-recaptcha-response': ['robot'] } }) };
  const settings = { ok: true, json: async () => ({ data: { recaptcha: { enabled: true, key: 'site', sdk_url: 'http://sdk.test' } } }) };
  // One function answers both requests: addresses with /config get the reCAPTCHA settings, others
  // the refusal.
  const send = vi.fn(async (address: string, _request?: RequestInit) => (address.includes('/config') ? settings : refusal));
  vi.stubGlobal('fetch', send);
  initPartnerForm('500002');
  expect(document.querySelector('form')!.textContent).toContain('protected by reCAPTCHA');
  // Unlike submit(), this fires the submit event that the form's code listens for.
  document.forms[0]!.requestSubmit();
  // Nothing here can be awaited directly, so the check repeats until the notice is there.
  await vi.waitFor(() => expect(document.querySelector('.notify-body')?.textContent).toMatch(/^Access denied .* help@keystead\.test /));
  // The last request is the form's own, as the settings had to be fetched before it.
  expect(JSON.parse(String(send.mock.calls.at(-1)![1]!.body))).toMatchObject({
    message: 'Hello',
    'g-recaptcha-event': 'send_question',
    'g-recaptcha-response': 'token',
  });
  vi.unstubAllGlobals();
});

it('keeps the time of a tour when another day is chosen', () => {
  document.body.innerHTML = `
    <select id="nextDayOptions"><option value="2027-01-07">1</option><option value="2027-01-08">2</option></select>
    <div id="nextDayPartOfDaysOptions"><input value="2027-01-07T09:00"></div>
  `;
  TourDayOptions.init();
  const days = document.querySelector('select')!;
  days.value = '2027-01-08';
  // Setting a value from code fires no event, so the change is announced by hand.
  days.dispatchEvent(new Event('change'));
  expect(document.querySelector('input')!.value).toBe('2027-01-08T09:00');
});

// One row holds 3 and 4 pictures but not 5 or 7. Arrows come with 4 and 7, while 3 and 5 do
// without.
it.each([
  [7, false, true],
  [5, false, false],
  [4, true, true],
  [3, true, false],
])('puts %i pictures into rows', (length, isOneRow, hasArrows) => {
  expect(homeGalleryRows(length)).toEqual({ isOneRow, hasArrows });
});
