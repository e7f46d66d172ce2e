/*
 * Checks over HTTP that a signed-in landlord can store a device and its push token while a visitor
 * gets 401, and that the shell script arrives as plain JavaScript.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['phone']);

it('takes the record of a phone from whoever is signed in there', async () => {
  const device = { platform: 'ios', uuid: 'phone', manufacturer: 'a', model: 'b', version: '18', app_version: '43', front_version: '1' };
  const landlord = await client().signIn('landlord');
  expect((await landlord.post('/devices', device)).status).toBe(200);
  expect((await landlord.post('/devices', { ...device, platform: 'toaster' })).status).toBe(422);
  expect((await landlord.post('/devices/push', { token: 't', uuid: 'phone', project: 'ks_hybrid_app' })).status).toBe(200);
  expect((await client().post('/devices', device)).status).toBe(401);
});

it('serves its scripts without their types', async () => {
  const { body, headers } = await client().get('/dev/phone/shell');
  expect(headers['content-type']).toContain('text/javascript');
  // new Function parses its text as a function body, where import lines and the export keyword are
  // syntax errors, so both are cut first. The script is parsed but not run.
  expect(() => new Function(body.replace(/^(import .*|export )/gm, ''))).not.toThrow();
  expect((await client().get('/dev/phone/devices')).status).toBe(404);
});
