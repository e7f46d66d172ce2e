import { testApi } from '../../testing/test-api';

const client = await testApi(['files']);
const PATH = '/files?type=100&parent_id=999999999';

function form(content: string) {
  const head = 'content-disposition: form-data; name="file"; filename="plan.png"\r\ncontent-type: image/png';
  return [
    `--the-boundary\r\n${head}\r\n\r\n${content}\r\n--the-boundary--\r\n`,
    { 'content-type': 'multipart/form-data; boundary=the-boundary' },
  ] as const;
}

it('shows a stored picture to everybody who knows its address', async () => {
  const { status, body } = await (await client().signIn('staff')).ask('POST', PATH, ...form('GIF89a and the rest'));
  expect(status).toBe(200);

  const shown = await client().get(new URL(body.file_url).pathname);
  expect(shown.body).toBe('GIF89a and the rest');
  expect(shown.headers).toMatchObject({ 'content-type': 'image/gif', 'x-content-type-options': 'nosniff' });
});

it('refuses whatever could run in a browser, whatever it says it is', async () => {
  const staff = await client().signIn('staff');
  for (const content of ['<svg xmlns="http://www.w3.org/2000/svg" onload="alert(1)"/>', '<script>alert(1)</script>']) {
    const { status, body } = await staff.ask('POST', PATH, ...form(content));
    expect([status, body.message]).toEqual([422, 'plan.png is no picture of the kinds JPG, PNG, GIF or WebP.']);
  }
  expect((await client().ask('POST', PATH, ...form('GIF89a'))).status).toBe(401);
});
