import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { readHost } from '../../core/host';
import { organizationTable } from '../../core/tables';
import { type Organization, organizationNamed } from '../configuration/organizations';
import { configuration } from '../configuration/configuration.part';
import { STAND_INS } from './stand-ins';
import { writeSocialToken } from './social-account';

/**
 * Stands in for the scripts of Google, Apple and Facebook: the same calls, but instead of a vendor's window a question
 * for an e-mail address, which Cancel leaves unanswered. No account anywhere else is needed, and none is asked for.
 */
export const socialProviderConfiguration = configuration(({ asked, origin, store }) => {
  // Each organization has its own account with them, which staff switch on and off.
  const of = (organization: Organization | undefined, name: string) => {
    const { client_id, enabled = false } = (organization?.config.services?.[name] ?? {}) as { client_id?: string; enabled?: boolean };
    return { enabled, client_id, sdk_url: `${origin}/dev/social/${name}` };
  };
  const asking = organizationNamed(store, readHost(asked.host).organization);
  const organizations = store
    .all(organizationTable)
    .map((each) => [each.key, { services: { 'apple-id': of(each as Organization, 'apple-id') } }]);
  return { services: { google: of(asking, 'google'), facebook: of(asking, 'facebook') }, organizations: Object.fromEntries(organizations) };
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
