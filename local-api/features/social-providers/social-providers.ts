import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { organizationTable } from '../../core/tables';
import { configuration } from '../configuration/configuration.part';
import { STAND_INS } from './stand-ins';
import { writeSocialToken } from './social-account';

/**
 * Stands in for the scripts of Google, Apple and Facebook: the same calls, but instead of a vendor's window a question
 * for an e-mail address, which Cancel leaves unanswered. No account anywhere else is needed, and none is asked for.
 */
export const socialProviderConfiguration = configuration(({ origin, store }) => {
  const standIn = (provider: string) => ({ enabled: true, client_id: 'local', sdk_url: `${origin}/dev/social/${provider}` });
  // Apple knows each organization by a name of its own, and its phone app by another.
  const apple = { ...standIn('apple-id'), mobile: { client_id: 'local' } };
  const organizations = store.all(organizationTable).map(({ key }) => [key, { services: { 'apple-id': apple } }]);
  return { services: { google: standIn('google'), facebook: standIn('facebook') }, organizations: Object.fromEntries(organizations) };
});

export const socialProviderRoutes = routes((api) => {
  api.get('/dev/social/:provider', { open: true }, (call) => {
    const script = STAND_INS[providerOf(call)];
    call.answerHeaders['content-type'] = 'text/javascript; charset=utf-8';
    return script;
  });

  api.post('/dev/social/:provider', { open: true }, (call) => {
    const { email } = call.body({ email: text(254) });
    if (!email.includes('@')) throw invalid({ email: 'Email is not valid' });
    return { token: writeSocialToken(call, providerOf(call), email.trim().toLowerCase()) };
  });
});

function providerOf({ asked }: Call): string {
  const { provider = '' } = asked.params;
  if (!Object.hasOwn(STAND_INS, provider)) throw notFound();
  return provider;
}
