/*
 * Asks the local API for its configuration as a visitor of one store's host, and checks that the
 * answers of separate features arrive as one record, with addresses built from that host.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['realtime', 'social-providers']);

it('joins what the features tell of themselves, for the address that was asked', async () => {
  const visitor = client('api.t1.dormly.localhost:4200');
  const { body } = await visitor.get('/config?keys[]=services&keys[]=organizations&keys[]=socket');
  // `services` holds `rentrange` beside the sign-in providers, so it passes only if nested records
  // are merged, not replaced.
  expect(body.data).toEqual({
    services: {
      rentrange: expect.any(Object),
      google: { enabled: true, client_id: 'local', sdk_url: 'http://api.t1.dormly.localhost:4200/dev/social/google' },
      facebook: expect.any(Object),
    },
    organizations: {
      keystead: expect.any(Object),
      harborlet: expect.objectContaining({ is_enabled: 0 }),
      dormly: expect.objectContaining({
        is_enabled: 1,
        promo: { home_url: 'http://www.t1.dormly.localhost:4200' },
        services: expect.objectContaining({ 'apple-id': expect.any(Object) }),
      }),
    },
    socket: { settings: { key: 'local', url: 'api.t1.dormly.localhost', port: 4200 } },
  });
});
