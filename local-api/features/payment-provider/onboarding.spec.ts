import { testApi } from '../../testing/test-api';

const client = await testApi(['merchant-accounts', 'payment-provider', 'payments']);
const OAK = '/payments/stripe_connect/account/acct_oak_trust';

it("takes what an account still lacks on the provider's own page, by whoever has the secret", async () => {
  const pm = await client().signIn('pm');
  const { client_secret } = (await pm.post(`${OAK}/sessions`, {})).body;
  const page = `/dev/payments/onboarding/${client_secret}`;
  const answers = { 'company.verification.document': 'letter.pdf', 'representative.phone': '5125550100' };
  expect((await pm.post(page, { 'representative.phone': '5125550100' })).status).toBe(422);
  expect((await pm.post(`${page}0`, answers)).status).toBe(422);
  expect((await pm.post(page, answers)).status).toBe(200);
  expect((await pm.get(OAK)).body).toMatchObject({ status: 'verified', requirements: { eventually_due: [] } });
});
